/** The demo shop's colours. */
export const colors = {
  ink: '#1C2130',
  slate: '#667085',
  mist: '#C9CED6',
  paper: '#F6F1E7',
  ivory: '#EDE5D6',
  white: '#FFFFFF',
  clay: '#A8694C',
};
