export { ChatSvg } from './ChatSvg';
export {
  BackSvg,
  BagSvg,
  CloseSvg,
  LikeSvg,
  R8ArrowSvg,
  ShareSvg,
  ShippingTruckSvg,
} from './lineIcons';
export { PercentSvg } from './PercentSvg';
export { RewardSvg } from './RewardSvg';
export { StarSvg } from './StarSvg';
export { TruckSvg } from './TruckSvg';
