/*
 * Prepares the pictures, clips and texts of the brand's story as plain lists. Small helpers give
 * the entries of one list the same fields and picture size, and names are completed with a prefix
 * before they go to image or video.
 */
import { image, video } from '../media';

/** A logo and the room after it go into 350 points without a rest, so that nobody sees where their strip starts again. */
export const pressLogos = ['daily', 'weekend', 'gazette', 'review', 'journal'].map((name) => ({
  image: image(`press-${name}-logo`, 429, 160),
}));

export const communityVideos = ['first-fitting', 'wedding-party', 'new-job'].map((name) => ({
  video: video(`community-${name}`, 720, 1280),
}));

/**
 * The label also names the picture: 'Collar' asks for 'style-collar'. Rewording a label therefore
 * needs a picture under the new name.
 */
const style = (styleLabel: string, position: 'left' | 'center' | 'right', styleDescription: string) => ({
  image: image(`style-${styleLabel.toLowerCase()}`, 1080, 760),
  position,
  styleLabel,
  styleDescription,
});

export const tailoringStyles = [
  style('Collar', 'left', 'Spread, classic or mandarin: the collar frames the face.'),
  style('Cuff', 'right', 'One button, two, or French cuffs for your links.'),
  style('Placket', 'center', 'Plain, classic or hidden, down to the last button.'),
  style('Monogram', 'left', 'Your initials, stitched where only you know.'),
];

/**
 * Here the picture is named apart from the title, so 'Tight shoulders' can be reworded and still
 * show 'fit-shoulders'.
 */
const fitProblem = (title: string, picture: string, description: string) => ({
  image: image(picture, 770, 770),
  title,
  description,
});

export const fitProblems = [
  fitProblem('Tight shoulders', 'fit-shoulders', 'The seam sits too far in and pulls when you reach out.'),
  fitProblem('Billowing back', 'fit-back', 'Too much cloth at the waist. Two darts take it in.'),
  fitProblem('Short sleeves', 'fit-sleeves', 'The cuff should end where the hand begins.'),
  fitProblem('Gaping collar', 'fit-collar', 'A finger’s room is right. More of it looks borrowed.'),
];
