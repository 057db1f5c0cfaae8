/** The product's mark, a quill of seven shapes, in a box of 600 × 900. Every drawing of the brand is made from it. */
export const quillMark: readonly { d: string; fill: string }[] = [
  { d: 'M160 676C177 626 199 573 226 517Q163 446 101 340C51 450 58 572 160 676Z', fill: '#1373EA' },
  { d: 'M236 497C261 449 288 400 319 350Q287 268 255 150C193 199 143 257 110 320Q173 427 236 497Z', fill: '#2FAECC' },
  { d: 'M332 329C398 224 476 118 560 20C458 32 358 75 274 136Q303 250 332 329Z', fill: '#4CEAAC' },
  { d: 'M184 692C203 643 227 591 256 535Q381 544 506 517C442 611 337 679 184 692Z', fill: '#004BFF' },
  { d: 'M266 515C292 467 320 418 349 367Q465 357 582 310C572 378 551 443 517 500Q391 525 266 515Z', fill: '#1D87DF' },
  { d: 'M362 346C425 238 495 127 560 20C585 106 594 200 584 290Q473 336 362 346Z', fill: '#3BC7BE' },
  { d: 'M156 700Q120 790 76 884Q160 800 184 714Z', fill: '#004BFF' },
];

export const quillMarkSize = { width: 600, height: 900 };

/** The colours between which the brand's gradients run. */
export const brandColors = { blue: '#004BFF', green: '#4CEAAC' };
