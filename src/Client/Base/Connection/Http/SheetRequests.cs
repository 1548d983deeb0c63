/*
 * Gives I2SheetHandler its way to fetch: each path goes through QuorzelAPI.HTTPRequest, and one of
 * two callbacks passes the text on. A failure without a response arrives as an empty text.
 */
[assembly: AtLoad<Quorzel.SheetRequests>]

namespace Quorzel;

/// <summary>Fetches the server's texts.</summary>
abstract class SheetRequests : IAtLoad
{
    public static void AtLoad() =>
        I2SheetHandler.RequestThrough(
            (path, succeeded, failed) =>
                QuorzelAPI.HTTPRequest(
                    new()
                    {
                        [QuorzelAPI.URL] = path,
                        [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack((_, text) => succeeded(text)),
                        [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack((HTTPResponse? response) => failed(response?.Text ?? "")),
                    }
                )
        );
}
