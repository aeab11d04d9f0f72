/** A page with a player, as video services offer them to other sites. The page draws its film itself. */
export const createVideoPage = (title: string, subtitle: string) => `<!doctype html>
<html lang="en">
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>
    html, body, video { margin: 0; width: 100%; height: 100%; background: #1b1233; }
  </style>
  <video controls playsinline muted></video>
  <script>
    const SECONDS = 12
    const film = document.createElement('canvas')
    film.width = 640
    film.height = 360
    const pen = film.getContext('2d')
    const write = (text, size, y, color) => {
      pen.font = size + 'px system-ui, sans-serif'
      pen.fillStyle = color
      pen.fillText(text, film.width / 2, y)
    }
    const draw = part => {
      pen.fillStyle = '#1b1233'
      pen.fillRect(0, 0, film.width, film.height)
      pen.textAlign = 'center'
      write('${title}', 32, 64, '#ffffff')
      write('${subtitle}', 18, 100, '#b9aee6')
      for (let week = 0; week < 12; week++) {
        const growth = Math.min(1, Math.max(0, part * 12 - week))
        const height = growth * (36 + week * 13)
        pen.fillStyle = week === 11 ? '#35df8d' : '#7b5cf5'
        pen.beginPath()
        pen.roundRect(80 + week * 41, 320 - height, 29, height, 6)
        pen.fill()
      }
    }
    const player = document.querySelector('video')
    let shown = 0
    draw(1)
    player.poster = film.toDataURL()
    player.srcObject = film.captureStream(30)
    setInterval(() => {
      if (player.paused) return
      shown = (shown + 1 / 30) % SECONDS
      draw(shown / (SECONDS - 2))
    }, 1000 / 30)
  </script>
</html>
`

export const STAKING_VIDEO = createVideoPage(
  'How staking works',
  'Your coins keep their network safe, and earn for it.',
)
