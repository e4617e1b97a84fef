/*
 * Holds the texts for the stylist's home visits: the steps of a booking, customers' words, and
 * questions with their answers. Only the steps carry pictures; the rest is plain text.
 */
import { image } from '../media';

/**
 * The icon's name gets its ending here, so 'tape' asks for 'tape-icon'. The title takes the step's
 * number and subTitle its heading.
 */
const step = (icon: string, title: string, subTitle: string, description: string) => ({
  icon: image(`${icon}-icon`, 96, 96),
  title,
  subTitle,
  description,
});

/**
 * The numbers are typed by hand, not counted from the position, so moving or adding a step means
 * renumbering the others.
 */
export const howItWorks = [
  step('calendar', '01', 'Book a visit', 'Choose a day and an hour, and tell us where to come.'),
  step('fabric', '02', 'Meet your stylist', 'Touch the fabrics and try sample garments at home.'),
  step('tape', '03', 'Get measured', 'Your measurements stay in your account for the next order.'),
  step('parcel', '04', 'Receive your clothes', 'Made for you, and altered free if anything is off.'),
];

export const socialProof = [
  { user: 'Rohan M.', description: 'Three shirts ordered from my own sofa, and all of them fit.' },
  { user: 'Arjun K.', description: 'The stylist saw at once why my collars never sat right.' },
  { user: 'Daniel P.', description: 'Half an hour at home saved me a Saturday in town.' },
];

/**
 * Times and conditions are written out as prose and not read from any setting, so they have to be
 * edited here when the terms change. By the second answer, a visit for three takes about 100
 * minutes: 60 and twice 20.
 */
export const faqs = [
  {
    title: 'What happens during a home visit?',
    description:
      'A stylist brings fabrics and sample garments, takes your measurements and notes your order.',
  },
  {
    title: 'How long does it take?',
    description: 'About an hour for one person. Allow 20 minutes more for each further person.',
  },
  {
    title: 'What does it cost?',
    description: 'The booking fee is taken off the amount of the order that you place with the stylist.',
  },
  {
    title: 'Do I have to buy something?',
    description: 'No. Your measurements are kept in your account, and you can order whenever you like.',
  },
  {
    title: 'Can I change the appointment?',
    description:
      'Until you have paid, in your bag. After that, call or write to us up to 12 hours before it starts.',
  },
  {
    title: 'Where do you travel to?',
    description: 'To every city in which we have a store. Enter your pincode to see whether we reach you.',
  },
  {
    title: 'Can others be measured too?',
    description: 'Of course. Tell the stylist when you book, so that there is enough time for everyone.',
  },
];
