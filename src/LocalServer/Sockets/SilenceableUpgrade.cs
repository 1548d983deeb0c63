using Microsoft.AspNetCore.Http.Features;

namespace Quorzel.LocalServer.Sockets;

/// <summary>Lets sockets fall silent below their protocol, so that even pings stay unanswered.</summary>
sealed class SilenceableUpgrade(IHttpUpgradeFeature inner, Silence silence) : IHttpUpgradeFeature
{
    public bool IsUpgradableRequest => inner.IsUpgradableRequest;

    public async Task<Stream> UpgradeAsync() => new Gated(await inner.UpgradeAsync(), silence);

    sealed class Gated(Stream stream, Silence silence) : Stream
    {
        volatile bool isDropped;

        public override bool CanRead => true;

        public override bool CanWrite => true;

        public override bool CanSeek => false;

        public override long Length => throw new NotSupportedException();

        public override long Position
        {
            get => throw new NotSupportedException();
            set => throw new NotSupportedException();
        }

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancel = default)
        {
            var count = await stream.ReadAsync(buffer, cancel);
            await silence.End(cancel);
            // What the silence has held back goes with the socket.
            return isDropped ? throw new IOException("The socket was dropped") : count;
        }

        public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancel = default)
        {
            await silence.End(cancel);
            await stream.WriteAsync(buffer, cancel);
        }

        public override Task FlushAsync(CancellationToken cancel) => stream.FlushAsync(cancel);

        public override void Flush() => throw new NotSupportedException();

        public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();

        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

        public override void SetLength(long value) => throw new NotSupportedException();

        protected override void Dispose(bool disposing)
        {
            isDropped = true;
            if (disposing)
                stream.Dispose();
            base.Dispose(disposing);
        }
    }
}
