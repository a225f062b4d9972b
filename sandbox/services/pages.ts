/*
 * Serves the app's legal and help texts as complete HTML pages that load nothing from elsewhere.
 * The texts are plain data: a title and sections, each with a heading and its paragraphs. When the
 * module loads, the fonts are read and built into one stylesheet that the pages share, and one
 * operation is made for each page. A request then only puts the page's texts into the template and
 * sends them with a strict content policy. Stylesheet, template and policy depend on each other:
 * whatever a page newly embeds has to be allowed there as well.
 */
import { readFileSync } from 'node:fs';

import { Content, operation } from '../operation.ts';

/**
 * The first string is the heading, the others are paragraphs, as many as needed. The template
 * takes them apart in the same order, so a paragraph put first would become the heading.
 */
type Section = [heading: string, ...paragraphs: string[]];

// By their file names.
const pages: Record<string, { title: string; sections: Section[] }> = {
  TermsUse: {
    title: 'Terms of Use',
    sections: [
      [
        'Who we are',
        'Quillo helps players to find clubs, book courts, join matches and meet each other. The clubs run their courts themselves.',
      ],
      [
        'Your account',
        'You need a phone number of your own and must be at least 18 years old. What you do under your account is yours to answer for, so keep your one-time codes to yourself.',
      ],
      [
        'Bookings',
        'A booking is a contract between you and the club. Come in time and keep to the rules of the house. Prices are in Indian rupees; taxes are shown before you pay.',
      ],
      [
        'Fair play',
        'Treat other players as you would like to be treated on court. We may close accounts that insult, cheat or harass others.',
      ],
      [
        'What you post',
        'Pictures and messages stay yours. You allow us to show them to the people you share them with. Post only what you have the right to post.',
      ],
      [
        'Limits',
        'Sport carries risks. Play within your limits; neither Quillo nor the clubs answer for injuries that come with the game.',
      ],
    ],
  },
  PrivacyPolicy: {
    title: 'Privacy Policy',
    sections: [
      [
        'What we keep',
        'Your name, phone number, e-mail address, city and date of birth; your bookings, matches, ratings and messages; and the pictures that you add.',
      ],
      [
        'What for',
        'To run your bookings, to match you with players of your level, to tell you about changes, and to keep the service safe.',
      ],
      [
        'Who sees it',
        'Other players see your name, picture and level. The club that you book sees your name and number. Payments are handled by a payment gateway: we never see your card.',
      ],
      [
        'Your location',
        'We use it only while you look for clubs, matches or players near you, and only if you allow it.',
      ],
      [
        'Your rights',
        'You can change your details in your profile and delete your account there at any time. What the law makes us keep, such as invoices, is deleted when its time has run out.',
      ],
    ],
  },
  CancellationPolicyRefund: {
    title: 'Cancellation &amp; Return Policy',
    sections: [
      [
        'Cancelling in time',
        'Each club says until when you can cancel free of charge. Until then you get back all that you have paid.',
      ],
      [
        'Cancelling late',
        'After that the club keeps a part of the price. The app shows what will come back to you before you confirm.',
      ],
      [
        'How money returns',
        'Money goes back to the account that it came from, within five to seven working days. Coins return to your balance at once.',
      ],
      ['When the club cancels', 'You get back the whole price, whatever the time.'],
      ['Passes and memberships', 'They can not be returned once a part of them has been used.'],
    ],
  },
  FAQs: {
    title: 'Frequently Asked Questions',
    sections: [
      [
        'How do I book a court?',
        'Choose a club, a day and a time. Pick a court that is free, check the price and pay. The court is yours as soon as you see the confirmation.',
      ],
      [
        'I paid, but the booking is still pending.',
        'Give it a few minutes. If the court could not be held for you, your money comes back by itself.',
      ],
      [
        'Can I play without a partner?',
        'Yes. Join an open match near you, or create one and invite players of your level.',
      ],
      ['What are coins?', 'You earn them by inviting friends. One coin is worth one rupee when you book.'],
      [
        'How is my level found?',
        'You choose it when you start. Change it in your profile whenever your game has moved on.',
      ],
      [
        'How do I reach you?',
        'Open Help in your account and write to us. We answer every day from 7 am to 10 pm.',
      ],
    ],
  },
};

// A page in a frame can't use the app's own faces: it brings them along.
function face(weight: number) {
  // Resolves the font through the installed package, wherever that lies on disk. Only weights for
  // which the package has a file will work: a missing one makes readFileSync throw while the
  // module loads.
  const file = import.meta.resolve(`@fontsource/outfit/files/outfit-latin-${weight}-normal.woff2`);
  // resolve gives the address as text, and readFileSync would take such text for a path, hence the
  // URL object. Read as base64, the bytes come back as a string that can stand in a stylesheet.
  const bytes = readFileSync(new URL(file), 'base64');
  // Each call makes one rule for one weight. The shared family name lets the browser choose
  // between them by font-weight.
  return `@font-face { font-family: Outfit; font-weight: ${weight}; src: url(data:font/woff2;base64,${bytes}) }`;
}

/**
 * Everything is forbidden at first, so scripts, pictures and requests are blocked. Two things are
 * let back in because the template needs them: the inline style element and fonts from data:
 * addresses. Without the first the page loses its looks, without the second it falls back to the
 * system's font. A picture added to a page would need an img-src of its own.
 */
const allowed = {
  'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; font-src data:",
};

/**
 * Put together once, when the module loads. Both font files are read at that moment and stay in
 * memory as text, so a request does not touch the disk. The price is that each page carries both
 * fonts in full. Body text uses weight 400 and h2 weight 600; h1 keeps the browser's bold, for
 * which 600 is the nearest weight at hand.
 */
const style = `
  ${face(400)}
  ${face(600)}
  :root { color-scheme: dark }
  body { margin: 0 auto; max-width: 640px; padding: 24px 5% 48px; background: #051B2C; color: #BCC9D2; font: 400 14px/22px Outfit, system-ui, sans-serif }
  h1 { margin: 0 0 24px; color: #FFF; font-size: 24px; line-height: 30px }
  h2 { margin: 24px 0 4px; color: #FFF; font-size: 16px; line-height: 22px; font-weight: 600 }
  p { margin: 0 }`;

/**
 * Titles, headings and paragraphs go in as HTML source, without escaping. The texts above must
 * therefore be written as HTML: an ampersand has to be &amp;, as in the title of the cancellation
 * page. A section with one paragraph becomes one h2 and one p; further paragraphs follow as
 * further p elements under the same h2. The head and body tags may be left out, since HTML parsers
 * add them.
 */
const html = ({ title, sections }: (typeof pages)[string]) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>${style}</style>
<h1>${title}</h1>
${sections.map(([heading, ...paragraphs]) => `<h2>${heading}</h2>\n${paragraphs.map(text => `<p>${text}</p>`).join('\n')}`).join('\n')}
</html>`;

/**
 * The key of a page is also its address: TermsUse is served as pages/TermsUse.html. Renaming a key
 * moves the page, and adding an entry is enough to publish a new one.
 */
export const pageOperations = Object.entries(pages).map(([name, page]) =>
  operation({
    call: `GET web pages/${name}.html`,
    by: 'anyone',
    // Open to anyone, so the terms can be read before signing in. The page is rendered on each
    // request, and the policy has to go with it as a header.
    answer: () => new Content('text/html; charset=utf-8', html(page), allowed),
  }),
);
