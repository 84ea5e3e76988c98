/** All that a game or a form needs, but not to send the client itself elsewhere. */
const allowed = [
  'scripts',
  'same-origin',
  'forms',
  'modals',
  'popups',
  'downloads',
  'pointer-lock',
  'orientation-lock',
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

/** A frame for a page that is not ours. It gets no referrer: our own address may hold the session id. */
export function OutsideFrame({ bFreeWindows, ...attributes }: Props) {
  const sandbox = [...allowed, ...(bFreeWindows ? ['popups-to-escape-sandbox'] : [])].map((name) => `allow-${name}`);
  return <iframe sandbox={sandbox.join(' ')} referrerpolicy="no-referrer" {...attributes} />;
}
