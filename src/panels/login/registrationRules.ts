export interface Registration {
  promotecode: string;
  currency: string;
  username: string;
  password: string;
  name: string;
  phone: string;
}

const Plain = (min: number, max: number) => (value: string) =>
  !/[-~`!@#$%^&()_+{}?;:><,*=]/.test(value) && value.length >= min && value.length <= max;

const rules: [field: keyof Registration, Passes: (value: string) => boolean, msgID: number][] = [
  ['promotecode', Plain(0, Number.POSITIVE_INFINITY), 10028],
  ['currency', Plain(0, Number.POSITIVE_INFINITY), 10029],
  ['username', Plain(5, 17), 10030],
  ['password', Plain(6, 20), 10031],
  ['name', Plain(1, 30), 10032],
  ['phone', (value) => /^[+-]?\d+$/.test(value) && value.length <= 20, 10036],
];

/** The message id of the first rule that the form breaks. */
export const CheckRegistration = (form: Registration): number | undefined =>
  rules.find(([field, Passes]) => !Passes(form[field]))?.[2];
