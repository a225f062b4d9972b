// Eight digits carry the opacity last: '#FFFFFF10' is white at 16/255.
export const Colors = {
  // what is primary, chosen, active
  active: '#F17121',
  text: '#FFFFFF',
  buttonText: '#FFFFFF',
  white: '#ffffff',
  black: '#000000',

  // text on navy: white is read first, light_blueGrey explains, blueGrey notes
  light_blueGrey: '#BCC9D2',
  blueGrey: '#94A7B5',
  blueGrey1: '#7E93A3',
  blueGrey2: '#5F7687',

  // surfaces
  gradient1: ['#051B2C', '#051B2C', '#03365A', '#120F37', '#051B2C'],
  gradient: ['#051B2C', '#051B2C', '#051B2C'],
  gradientCard: ['#120F3700', '#051B2CB0', '#051B2C'],
  bluebg: '#051B2C',
  card: '#13293A',
  cardBorder: '#2C4A60',
  background: '#172C3B',
  bluedark: '#052c48',
  composer: '#001627',
  strip: '#0D2131',
  bar: 'rgba(5, 27, 44, 0.96)',
  opwhite: '#FFFFFF10',
  opwhite6: '#FFFFFF16',
  opwhite1: '#FFFFFF20',
  opwhite2: '#FFFFFF30',
  opwhite3: '#FFFFFF70',
  line: '#FFFFFF1C',
  borderColor: '#FFFFFF30',
  blur: '#00000095',
  DarkBlur: '#051B2CE0',
  mask: '#00000080',
  toastBackground: '#012F57',

  // slots
  availableSlots: '#DAE4EB',
  blockedSlots: '#7C7C7C',
  breakSlots: '#1155A2',
  bookedSlot: '#909EA9',

  // states
  beginner: '#6CD24B',
  green: '#04AA6D',
  toastSuccess: '#99B95D',
  toastError: '#FF6B69',
  earned: '#4CAF50',
  spent: '#FF7170', // hours and coins
  liked: '#FF4B4B',
  amateur: '#FCAA05',
  refunded: '#FCAA05',
  yellow: '#FFC83D',
  light_orange: '#F9B98F',
  skyblue: '#00C2F3',
  skyblueLight: '#00C2F330',
  blue: '#0D90EF',
  lightBlue: '#0D90EF30',
  deactivate: '#E15B5B',
  red: '#E43836',
  deepRed: '#C93C3C', // dark enough to carry white words
  deepGreen: '#2B8211',
  disabled: '#3C4449',
  disableTxt: '#1B2831',

  // greys
  grey: 'grey',
  grey1: '#A3A3AD',
  grey2: '#858591',
  grey4: '#4F4F59',
  grey5: '#33333B',

  // the share sheet's targets
  shareGroupBg: '#34C759',
  fadGreen: '#00C7BE',
  copyBg: '#96BC50',
  moreBg: '#FF2D55',
} as const;
