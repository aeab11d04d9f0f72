/*
 * Draws one and the same value at each listed size, so the codes differ in scale and not in
 * content.
 */
import { QRCode, type QRCodeSize } from '../qr-code'
import { Specimens } from './Specimens'

const SIZES: QRCodeSize[] = ['lg', 'md', 'sm', 'xs']

export const QRCodeGallery = () => (
  <Specimens title="size">
    {SIZES.map(size => (
      <QRCode
        key={size}
        size={size}
        value="otpauth://totp/Veltra:maya?secret=JBFHX9CSUMMI2IFV&issuer=Veltra"
      />
    ))}
  </Specimens>
)
