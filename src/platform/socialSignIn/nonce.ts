import { CryptoDigestAlgorithm, digestStringAsync, getRandomBytes } from 'expo-crypto';

/** The provider puts the hash into its token; whoever knows the plain text can prove that the token is theirs. */
export async function createNonce() {
  const plain = Array.from(getRandomBytes(12), byte => byte.toString(16).padStart(2, '0')).join('');
  return { plain, hash: await digestStringAsync(CryptoDigestAlgorithm.SHA256, plain) };
}
