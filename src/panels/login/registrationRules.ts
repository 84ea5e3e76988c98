/*
 * Checks a registration form field by field against an ordered table of rules.
 */
import { Message } from '../../common/messages';

interface Registration {
  promotecode: string;
  currency: string;
  username: string;
  password: string;
  name: string;
  phone: string;
}

/**
 * Both bounds are inclusive: Plain(5, 17) takes 17 characters and refuses 18. Dots, slashes,
 * quotes and spaces pass.
 */
const Plain = (min: number, max: number) => (value: string) =>
  !/[-~`!@#$%^&()_+{}?;:><,*=]/.test(value) && value.length >= min && value.length <= max;

/**
 * Needs at least one character, whereas the form's own promotecode may stay empty.
 */
export const IsPromotionCode = Plain(1, Number.POSITIVE_INFINITY);

/**
 * The order decides which message wins: promotecode "a_b" with an empty phone reports the
 * promotion code.
 */
const rules: [field: keyof Registration, Passes: (value: string) => boolean, msgID: number][] = [
  ['promotecode', Plain(0, Number.POSITIVE_INFINITY), Message.BadPromotionCode],
  ['currency', Plain(0, Number.POSITIVE_INFINITY), Message.BadCurrency],
  ['username', Plain(5, 17), Message.BadAccount],
  ['password', Plain(6, 20), Message.BadPassword],
  ['name', Plain(1, 30), Message.BadName],
  ['phone', (value) => /^[+-]?\d+$/.test(value) && value.length <= 20, Message.BadPhone],
];

/** The message id of the first rule that the form breaks. */
export const CheckRegistration = (form: Registration): number | undefined =>
  rules.find(([field, Passes]) => !Passes(form[field]))?.[2];
