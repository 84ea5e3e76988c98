import type { Casino } from '../casino';
import type { Connection, Data } from '../hub';
import type { Member } from '../member';

export interface Request {
  casino: Casino;
  connection: Connection;
  /** As the client sent it: read it with `protocol/shape`. A handler that throws drops the message. */
  data: Data;
}

export interface MemberRequest extends Request {
  member: Member;
}

/** Protocol number to what answers it. */
export type Handlers<R extends Request = MemberRequest> = Partial<Record<number, (request: R) => void>>;
