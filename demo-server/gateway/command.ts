import type { Casino } from '../casino';
import type { Data } from '../hub';
import type { Member } from '../member';

export interface Call {
  casino: Casino;
  /** The fields of the query string and of the posted form. */
  form: URLSearchParams;
  /** The address that the client is served from, with no slash at its end. */
  base: string;
  /** Keys that replace those of the reply to "GetUrl". */
  urlOverrides: Data;
}

/** Gives the reply's `result`, or throws a `Refusal`. */
export type Command = (call: Call) => unknown;
export type Commands = Readonly<Record<string, Command>>;

export const ErrorCode = { UnknownCommand: 1, NoSession: 2, BadField: 3, Taken: 4, NotFound: 5 } as const;

export class Refusal extends Error {
  constructor(
    readonly errorCode: number,
    message: string,
  ) {
    super(message);
  }
}

/** The member whose session id the call carries. */
export function Caller({ casino, form }: Call): Member {
  const member = casino.members.BySid(form.get('sid'));
  if (!member) throw new Refusal(ErrorCode.NoSession, 'unknown session');
  return member;
}

/** The gateway's reply to the command `name`. */
export function Answer(commands: Commands, name: string | null, call: Call) {
  try {
    const command = name !== null && Object.hasOwn(commands, name) ? commands[name] : undefined;
    if (!command) throw new Refusal(ErrorCode.UnknownCommand, 'unknown command');
    return { errorCode: 0, errorMessage: '', result: command(call) ?? null };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { errorCode: error.errorCode, errorMessage: error.message, result: null };
  }
}
