export { unavailable as sharePlay } from './unavailable';
