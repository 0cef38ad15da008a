/*
 * Draws a wallet with a coin. The coin reaches down to y=55 and is painted first, so the wallet
 * hides it from y=46 on.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Wallet() {
  return (
    <Illustration>
      <circle className={art.sun} cx="88" cy="40" r="15" />
      <path
        className={art.blue}
        d="M48 46h62a8 8 0 0 1 8 8v40a8 8 0 0 1-8 8H48a8 8 0 0 1-8-8V54a8 8 0 0 1 8-8Z"
      />
      <path className={art.paper} d="M122 66h-20a9 9 0 0 0 0 18h20V66Z" />
      <path className={art.line} d="M103 75h.1M40 58h52" />
    </Illustration>
  );
}
