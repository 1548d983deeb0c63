namespace Quorzel;

/// <summary>Asks the game's server for leave to talk. Each token opens one thing.</summary>
static class QuorzelVivoxTokenProvider
{
    /// <param name="action">"login", or "join" for a channel.</param>
    /// <returns>An empty text if there is none.</returns>
    public static Task<string> GetTokenAsync(string action, string channelUri)
    {
        var answer = new TaskCompletionSource<string>();
        QuorzelHandlers.HTTPRequestHandler(
            $"/api/v4/main/generate_voice_chat_token?vxa_action={Uri.EscapeDataString(action)}&channel_uri={Uri.EscapeDataString(channelUri)}",
            "get",
            (_, response) => answer.SetResult(Read(response))
        );
        return answer.Task;
    }

    static string Read(HTTPResponse? response)
    {
        if (response is { IsSuccess: true } && Json.TryParse(response.Text, out var body) && body is Newtonsoft.Json.Linq.JObject)
            return body["token"].ToText();
        Log.Warning($"There is no leave to talk, status code: {response?.StatusCode}");
        return "";
    }
}
