/** The page that plays videos for the phone app, in a frame. It and the app send each other messages. */
export const VIDEO_PLAYER = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <title>Video</title>
    <style>
      html, body, video { width: 100%; height: 100%; margin: 0; display: block; }
    </style>
  </head>
  <body>
    <video playsinline preload="auto"></video>
    <script>
      const settings = new URLSearchParams(location.search);
      const layerId = Number(settings.get('layerId'));
      const video = document.querySelector('video');
      const tell = (key, value) => parent.postMessage({ message: { key, layerId, value } }, '*');

      for (const name of ['play', 'pause', 'ended']) {
        video.addEventListener(name, () => tell(name));
      }
      for (const name of ['seeking', 'seeked']) {
        video.addEventListener(name, () => tell(name, video.currentTime));
      }
      video.addEventListener('timeupdate', () => tell('onTimeUpdate', video.currentTime));
      video.addEventListener('loadedmetadata', () => tell('videoDuration', video.duration));
      video.addEventListener('canplaythrough', () => tell('canPlayThrough'), { once: true });
      video.addEventListener('ended', () => {
        if (settings.get('autoRewind') === 'true') video.currentTime = 0;
      });

      addEventListener('message', ({ source, data }) => {
        const { key, value } = data?.message ?? {};
        if (source !== parent) return;
        if (key === 'authoringVideoIframe_PLAY') {
          if (value !== undefined && value !== video.currentTime) video.currentTime = value;
          video.play().catch(() => tell('pause'));
        }
        if (key === 'authoringVideoIframe_PAUSE') video.pause();
      });

      video.controls = settings.get('controls') === 'true';
      if (settings.get('disallowfullscreen') === 'true') video.setAttribute('controlslist', 'nofullscreen');
      video.src = settings.get('videoUrl');
    </script>
  </body>
</html>
`;
