/*
 * Turns a list of stream servers into video lines, each of which works out a table's path when
 * asked. Paths come from small expressions kept as text: a line's own are parsed while the list is
 * read, the built-in ones only when a path needs them. The constants below are spliced into one
 * another as source text, so their brackets decide how the whole is read.
 */
import { type Expression, ParseExpression, type PathParameters } from './pathTemplate';

type StreamType = 'flv' | 'hls' | 'ws';

export interface VideoLine {
  /** Scheme, host and port of a stream server. */
  base: string;
  label: string;
  bDefault: boolean;
  /** The path of a table's stream on this line; empty when the line has none. `seatNo` takes the table's group type. */
  GetPath(parameters: PathParameters): string;
}

/**
 * Group 10005 uses the stream of table 5; 10000 itself is left as it is.
 */
const table = '(groupID>10000?groupID-10000:groupID)';

export const streamPrefixes: Record<number, string> = {
  101: 'live',
  102: 'dt',
  103: 'rou',
  104: 'sb',
  105: 'nn',
  106: 'sg',
  107: 'ft',
  108: 'sd',
  110: 'fish',
  111: 'gf',
  112: 'pg',
  113: '28bar',
  117: 'cp',
  118: 'bj',
  119: 'th',
  120: 'wof',
  121: 'tep',
  122: 'rb',
  125: 'sbrs',
  126: 'dtsp',
  127: 'bj',
  128: 'ab',
  129: 'rours',
};

const FileTemplates = (extension: string) =>
  Object.entries(streamPrefixes).map(
    ([gameID, prefix]) =>
      `${gameID}:'${prefix}'+${table}+(channel==1?'f':'')+'/'+(videoQuality==0?'480p':videoQuality==2?'360p':'720p')+'${extension}'`,
  );

const quality = '(videoQuality>0?10000:0)';
const PerTable = (first: number) => `${quality}+${first}+${table}`;
const WithCamera = (first: number) => `${PerTable(first)}+(channel==1?20:0)`;
/**
 * Any other group gets an empty text, which the `ws` template turns into a bare '/'.
 */
const OneTable = (stream: number) => `groupID==1||groupID==1001?${quality}+${stream}:''`;
const phoneBet = 'seatNo>0?57050+groupID*100+seatNo:37150+groupID';

/**
 * For 101, channel 1 adds 20 and channel 2 takes 20 off; the three fixed tables skip both that and
 * the quality offset.
 */
const streamNumbers = {
  101: `groupID==32?37151:groupID==33?37152:groupID==35?37153:${WithCamera(17150)}-(channel==2?20:0)`,
  102: PerTable(17250),
  103: WithCamera(17350),
  104: WithCamera(17450),
  105: OneTable(17159),
  106: OneTable(17160),
  107: OneTable(17161),
  108: PerTable(17850),
  110: WithCamera(18050),
  111: OneTable(17162),
  112: OneTable(17852),
  113: OneTable(17853),
  301: phoneBet,
  311: phoneBet,
};

/**
 * The brackets around the number are needed: without them '/' would join the first condition of a
 * choice, or turn the sum into strung-together digits.
 */
const builtIn: Record<StreamType, string[]> = {
  flv: FileTemplates('.flv'),
  hls: FileTemplates('.m3u8'),
  ws: Object.entries(streamNumbers).map(([gameID, stream]) => `${gameID}:'/'+(${stream})`),
};

/**
 * Only the first colon separates the game, since the expression may hold colons of its own.
 */
function ParseTemplate(template: string): [gameID: string, expression: Expression] {
  const colon = template.indexOf(':');
  if (colon < 0) throw new SyntaxError(`A path template names no game: ${template}`);
  return [template.slice(0, colon).trim(), ParseExpression(template.slice(colon + 1))];
}

/** Reads the gateway's "base,label,flag,templates;..." of one stream type. Throws on a template that does not parse. */
export function BuildLines(type: StreamType, list: string): VideoLine[] {
  // Parsed when first wanted: there are dozens, and the login form waits for this function.
  const Default = (gameID: string) => {
    // The colon in the search keeps a shorter ID from matching the start of a longer one.
    const template = builtIn[type].find((each) => each.startsWith(`${gameID}:`));
    return template ? ParseTemplate(template)[1] : undefined;
  };
  return list.split(';').flatMap((entry, position) => {
    if (entry.trim() === '') return [];
    const [base = '', label, flag, own] = entry.trim().split(',');
    // A line's own templates cannot contain a comma, semicolon or '@', because the list is split
    // at these first. If a game is named twice, the last one counts.
    const templates = new Map(own ? own.split('@').map(ParseTemplate) : []);
    const PathOf = (gameID: string) => templates.get(gameID) ?? Default(gameID);
    return {
      base,
      label: label?.trim() || `Line${position + 1}`,
      bDefault: flag?.trim() === '1',
      GetPath: (parameters) => String(PathOf(String(parameters.gameID))?.(parameters) || ''),
    };
  });
}

/**
 * Without a flagged line `findIndex` gives -1, which becomes 0; an empty list gives 0 too, so the
 * index may point at no line.
 */
export const DefaultLineIndex = (lines: VideoLine[]): number =>
  Math.max(
    0,
    lines.findIndex((line) => line.bDefault),
  );
