/** All that a game or a form needs. After a tap it may lead the whole page elsewhere, such as back to the lobby. */
const allowed = [
  'scripts',
  'same-origin',
  'forms',
  'modals',
  'popups',
  'downloads',
  'pointer-lock',
  'orientation-lock',
  'top-navigation-by-user-activation',
];

interface Props {
  id: string;
  src: string;
  allow?: string;
  title?: string;
  'aria-labelledby'?: string;
  onLoad?: () => void;
  /** The windows that it opens are ordinary ones: a bank's page may refuse to run in a sandbox. */
  bFreeWindows?: boolean;
}

/** A frame for a page that is not ours. It hears where we are, but not our whole address, which may hold the session id. */
export function OutsideFrame({ bFreeWindows, ...attributes }: Props) {
  const sandbox = [...allowed, ...(bFreeWindows ? ['popups-to-escape-sandbox'] : [])].map((name) => `allow-${name}`);
  return <iframe sandbox={sandbox.join(' ')} referrerpolicy="strict-origin" {...attributes} />;
}
