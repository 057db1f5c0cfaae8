/** Unpredictable bytes. */
export { getRandomBytes } from 'expo-crypto';
