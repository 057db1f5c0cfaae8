import { brandColors, quillMark, quillMarkSize } from '../../src/assets/pictures/quillMark.ts';

export type PictureSource = {
  /** Path below src, without the extension. */
  file: string;
  /** Pixels: three for each point at which the picture is shown largest. */
  width: number;
  height: number;
  /** The drawing's own box, [width, height]. */
  box: [number, number];
  content: string;
};

const shapes = quillMark.map(({ d, fill }) => `<path d="${d}" fill="${fill}"/>`).join('');
const outline = quillMark.map(({ d }) => `<path d="${d}"/>`).join('');
const markBox: [number, number] = [quillMarkSize.width, quillMarkSize.height];

const brandGradient = `<linearGradient id="brand" x1="0" y1="0" x2="0" y2="1">
  <stop offset="0" stop-color="${brandColors.blue}"/><stop offset="1" stop-color="${brandColors.green}"/>
</linearGradient>`;

/** A square picture of a logo, with corners that no mask of the app lets through. */
function logo(name: string, content: string): PictureSource {
  return { file: `assets/logo/${name}`, width: 168, height: 168, box: [56, 56], content };
}

/** A neutral tile with initials, for a service whose own picture is not ours to use. */
function initials(name: string, text: string): PictureSource {
  return logo(
    name,
    `<rect width="56" height="56" rx="8" fill="#33383F"/>
     <text x="28" y="36" font-size="22" text-anchor="middle" fill="#E6E8EB">${text}</text>`,
  );
}

function currency(code: string, sign: string): PictureSource {
  const fontSize = sign.length > 2 ? 10 : 14;
  return {
    file: `assets/logo/Currency${code}`,
    width: 84,
    height: 84,
    box: [20, 20],
    content: `<text x="10" y="${10 + fontSize * 0.36}" font-size="${fontSize}" text-anchor="middle" fill="white">${sign}</text>`,
  };
}

const finder = (x: number, y: number) =>
  `<path d="M${x} ${y}h14v14h-14z" fill="none" stroke="white" stroke-width="3" stroke-linejoin="round"/>
   <path d="M${x + 5} ${y + 5}h4v4h-4z" fill="white"/>`;

// |x|^4 + |y|^4 = 1 as four curves, in a box of 120 with room for the line.
const squircle = 'M60 2C102 2 118 18 118 60S102 118 60 118 2 102 2 60 18 2 60 2Z';

/** The mark in the middle part that no phone cuts off from an app's icon. */
const appPicture = (name: string, background: string): PictureSource => ({
  file: `assets/${name}`,
  width: 1024,
  height: 1024,
  box: [1800, 1800],
  content: `${background}<g transform="translate(600 450)">${shapes}</g>`,
});

export const sources: PictureSource[] = [
  appPicture('app-icon', '<rect width="1800" height="1800" fill="#0C0C0C"/>'),
  appPicture('app-mark', ''),
  logo(
    '00.quillet',
    `<defs>${brandGradient}</defs><rect width="56" height="56" rx="8" fill="url(#brand)"/>
     <g transform="translate(15.2 8.8) scale(0.0427)" fill="white">${outline}</g>`,
  ),
  logo(
    '203.__qr_code__',
    `<rect width="56" height="56" rx="8" fill="#33383F"/>${finder(11, 11)}${finder(31, 11)}${finder(11, 31)}
     <path d="M30 30h5v5h-5zM40 30h6v5h-6zM35 35h5v5h-5zM30 41h5v5h-5zM41 40h5v6h-5z" fill="white"/>`,
  ),
  logo(
    'default',
    `<circle cx="28" cy="28" r="28" fill="#33383F"/>
     <g transform="translate(15.8 9.7) scale(0.0407)" fill="#9AA1AB">${outline}</g>`,
  ),
  initials('207.vault', 'PV'),
  initials('202.keystone', 'KS'),
  initials('transak', 'TR'),
  initials('moonpay', 'MP'),
  initials('onramper', 'ON'),
  initials('banxa', 'BX'),
  initials('coinbase', 'CB'),
  initials('stellaswap', 'ST'),
  initials('chainflip-mainnet', 'CF'),
  initials('hydradx', 'HY'),
  currency('BRL', 'R$'),
  currency('CNY', '¥'),
  currency('HKD', 'HK$'),
  currency('VND', '₫'),
  { file: 'assets/quillet-logo-gradient', width: 200, height: 300, box: markBox, content: shapes },
  {
    file: 'components/design-system-ui/qr-code/orvaLogoTrans',
    width: 200,
    height: 300,
    box: markBox,
    content: `<g fill="${brandColors.blue}">${outline}</g>`,
  },
  {
    // The system cuts the icon to its own shape.
    file: 'assets/app-icon',
    width: 1024,
    height: 1024,
    box: [56, 56],
    content: `<defs>${brandGradient}</defs><rect width="56" height="56" fill="url(#brand)"/>
      <g transform="translate(16.6 10.9) scale(0.038)" fill="white">${outline}</g>`,
  },
  {
    // Phones cut the start picture to a disc: the mark stays well inside.
    file: 'assets/app-mark',
    width: 600,
    height: 600,
    box: [1500, 1500],
    content: `<g transform="translate(450 300)">${shapes}</g>`,
  },
  {
    // Soft light without any edge: half of the screen's points is enough.
    file: 'assets/quillet-background-img',
    width: 206,
    height: 446,
    box: [412, 892],
    content: `<defs>
        <radialGradient id="sky" cx="0.85" cy="0" r="0.75">
          <stop offset="0" stop-color="${brandColors.blue}" stop-opacity="0.5"/>
          <stop offset="0.45" stop-color="${brandColors.blue}" stop-opacity="0.15"/>
          <stop offset="1" stop-color="${brandColors.blue}" stop-opacity="0"/>
        </radialGradient>
        <radialGradient id="ground" cx="0.05" cy="0.95" r="0.5">
          <stop offset="0" stop-color="${brandColors.green}" stop-opacity="0.2"/>
          <stop offset="0.45" stop-color="${brandColors.green}" stop-opacity="0.06"/>
          <stop offset="1" stop-color="${brandColors.green}" stop-opacity="0"/>
        </radialGradient>
      </defs>
      <rect width="412" height="892" fill="#0C0C0C"/>
      <rect width="412" height="892" fill="url(#sky)"/>
      <rect width="412" height="892" fill="url(#ground)"/>`,
  },
  {
    file: 'assets/transaction-history-coming-soon',
    width: 336,
    height: 336,
    box: [112, 112],
    content: `<g fill="none" stroke="#737373" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">
        <path d="M72 96H28a8 8 0 0 1-8-8V24a8 8 0 0 1 8-8h44a8 8 0 0 1 8 8v24M34 34h32M34 50h24M34 66h14"/>
        <circle cx="78" cy="78" r="20" stroke="${brandColors.green}"/>
        <path d="M78 67v11l8 5" stroke="${brandColors.green}"/>
      </g>`,
  },
  {
    file: 'assets/squircleBorder',
    width: 360,
    height: 360,
    box: [120, 120],
    content: `<path d="${squircle}" fill="#141414" stroke="#303030" stroke-width="2"/>`,
  },
  {
    file: 'assets/symbol-background',
    width: 300,
    height: 300,
    box: [100, 100],
    content: `<defs>${brandGradient}<radialGradient id="glow">
        <stop offset="0.5" stop-color="${brandColors.blue}" stop-opacity="0.5"/>
        <stop offset="1" stop-color="${brandColors.blue}" stop-opacity="0"/>
      </radialGradient></defs>
      <circle cx="50" cy="50" r="50" fill="url(#glow)"/><circle cx="50" cy="50" r="38" fill="url(#brand)"/>`,
  },
  {
    file: 'assets/wallet-icon',
    width: 165,
    height: 165,
    box: [55, 55],
    content: `<g fill="none" stroke="white" stroke-width="3" stroke-linecap="round" stroke-linejoin="round">
        <path d="M39 20V15a3 3 0 0 0-3-3H15a4 4 0 0 0 0 8h26a3 3 0 0 1 3 3v17a3 3 0 0 1-3 3H15a4 4 0 0 1-4-4V16"/>
      </g><circle cx="36" cy="31.500" r="2.500" fill="white"/>`,
  },
  {
    file: 'assets/avatar-placeholder',
    width: 120,
    height: 120,
    box: [40, 40],
    content: `<clipPath id="disc"><circle cx="20" cy="20" r="20"/></clipPath>
      <g clip-path="url(#disc)"><rect width="40" height="40" fill="#33383F"/>
        <g fill="#737B86"><circle cx="20" cy="16" r="6.5"/><ellipse cx="20" cy="36" rx="13" ry="10.5"/></g></g>`,
  },
  {
    file: 'assets/circle-robot',
    width: 336,
    height: 336,
    box: [112, 112],
    content: `<defs>${brandGradient}</defs><circle cx="56" cy="56" r="56" fill="#1A1A1A"/>
      <g stroke="#E6E8EB" stroke-width="4" stroke-linecap="round" fill="none">
        <path d="M56 34V24M22 56v12M90 56v12"/>
        <rect x="30" y="36" width="52" height="46" rx="12" fill="url(#brand)"/>
        <path d="M42 52l7 7M49 52l-7 7M63 52l7 7M70 52l-7 7M46 72q10-7 20 0"/>
      </g><circle cx="56" cy="21" r="4" fill="#E6E8EB"/>`,
  },
];
