import './SafeArea.css';

/** Keeps what stands above it clear of the device's home indicator. */
export function SafeArea() {
  return <div className="rck-safe-area" />;
}
