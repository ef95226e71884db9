import type { VeuQuestion } from '../../src/app/catalogue/data/registration/registration.ts';
import { inLanguage } from '../core/texts.ts';

/**
 * The form by which people ask for the grant. The office that gives it is Danish, and the app knows
 * some of its questions and answers by their Danish words.
 */
export function grantForm(language: string): VeuQuestion[] {
  const text = (english: string, swedish: string) => inLanguage([english, swedish], language);
  const yesOrNo = [
    { key: 'yes', title: text('Ja (yes)', 'Ja') },
    { key: 'no', title: text('Nej (no)', 'Nej') },
  ];
  return [
    {
      key: 'sent',
      title: text('Has a jobcenter sent you?', 'Har ett jobcenter skickat dig?'),
      type: 'RADIO',
      required: true,
      choices: yesOrNo,
    },
    {
      key: 'hours',
      title: text(
        'Did it send you for all of your hours (fuldtid)?',
        'Skickade det dig på heltid (fuldtid)?',
      ),
      type: 'RADIO',
      required: false,
      choices: yesOrNo,
    },
    {
      key: 'school',
      title: text('Which school have you finished?', 'Vilken skola har du gått ut?'),
      type: 'SELECT',
      required: true,
      choices: [
        { key: 'basic', title: text('Basic school', 'Grundskola') },
        { key: 'vocational', title: text('Vocational school', 'Yrkesutbildning') },
        { key: 'university', title: text('University', 'Universitet') },
      ],
    },
    {
      key: 'remarks',
      title: text('Is there anything else to know?', 'Är det något mer vi bör veta?'),
      type: 'TEXT',
      required: false,
    },
  ];
}
