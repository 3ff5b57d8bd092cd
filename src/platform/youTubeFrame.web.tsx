/** YouTube's own player for a checked video id; it starts at once. */
export function YouTubeFrame({ id, title }: { id: string; title: string }) {
  return (
    <iframe
      title={title}
      src={`https://www.youtube-nocookie.com/embed/${id}?autoplay=1&playsinline=1&rel=0`}
      referrerPolicy="strict-origin-when-cross-origin"
      allow="autoplay; encrypted-media; fullscreen"
      allowFullScreen
      style={{ width: '100%', height: '100%', border: 0, backgroundColor: '#000' }}
    />
  );
}
