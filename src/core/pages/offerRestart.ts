/** Says that the start has failed; a tap starts again. Made of plain HTML, since the engine may be what failed. */
export function offerRestart(): HTMLElement {
  const offer = document.createElement('button')
  offer.textContent = '启动失败了，请检查网络，点一下屏幕再试一次'
  offer.style.cssText =
    'position:fixed;inset:0;width:100%;height:100%;border:0;padding:5vw;background:#9fe0ff;color:#1f5a80;font:bold 28px "ZCOOL KuaiLe",sans-serif'
  offer.onclick = () => location.reload()
  document.body.append(offer)
  return offer
}
