/*
 * Sends a request to a small server on the loopback address and checks what the client makes of
 * gzip answers that are good, not gzip at all, or too long once unpacked. Serve must already be
 * running when the request is sent, and it is awaited at the end so that its own errors fail the
 * test.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quorzel.Engine.Tests;

public class HttpWebTests
{
    public enum Answer
    {
        Fine,
        Rubbish,
        Endless,
        LongerThanAsked,
    }

    [Theory]
    [InlineData(Answer.Fine, WebFailure.None)]
    [InlineData(Answer.Rubbish, WebFailure.Broken)]
    [InlineData(Answer.Endless, WebFailure.Broken)]
    [InlineData(Answer.LongerThanAsked, WebFailure.Broken)]
    public async Task Whatever_is_packed_into_an_answer_its_end_is_told(Answer answer, WebFailure failure)
    {
        // Port 0 lets the system choose a free one, which LocalEndpoint gives after Start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var serving = Serve(
            listener,
            answer switch
            {
                Answer.Rubbish => "no packed answer"u8.ToArray(),
                Answer.Endless => Pack(new byte[200_000_000]),
                Answer.LongerThanAsked => Pack(new byte[101]),
                _ => Pack("hello"u8.ToArray()),
            }
        );
        using var web = new HttpWeb();
        var given = await web.Send(
            new WebRequest("GET", new($"http://{listener.LocalEndpoint}/"))
            {
                MostBytes = answer == Answer.LongerThanAsked ? 100 : 1_000_000,
            }
        );
        Assert.Equal((failure, failure == WebFailure.None ? "hello" : ""), (given.Failure, given.Text));
        await serving;
    }

    static byte[] Pack(byte[] content)
    {
        using var packed = new MemoryStream();
        // The stream writes its last block and trailer when disposed, so this must happen before
        // the bytes are taken.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(content);
        return packed.ToArray();
    }

    static async Task Serve(TcpListener listener, byte[] body)
    {
        using var client = await listener.AcceptTcpClientAsync();
        var stream = client.GetStream();
        _ = await stream.ReadAsync(new byte[4096]);
        try
        {
            await stream.WriteAsync(
                Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: {body.Length}\r\n\r\n")
            );
            await stream.WriteAsync(body);
        }
        catch (IOException)
        {
            // The client has had enough.
        }
    }
}
