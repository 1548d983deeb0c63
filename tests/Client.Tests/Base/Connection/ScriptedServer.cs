using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Connection;

/// <summary>A signed-in client whose questions a test answers.</summary>
sealed class ScriptedServer : IDisposable
{
    readonly OnlineHost online;
    readonly ScriptedWeb web = new();
    readonly Dictionary<string, (int Status, string Text)> answers = [];

    /// <param name="height">Of the window. A tall one has room for what is meant for a phone held upright.</param>
    public ScriptedServer(int height = 100)
    {
        web.Answer = request =>
            !answers.TryGetValue(Describe(request), out var answer) ? ScriptedWeb.Text("", 404)
            : answer.Status == 0 ? WebAnswer.Failed(WebFailure.TimedOut, "No answer")
            : ScriptedWeb.Text(answer.Text, answer.Status);
        online = new(Platform.InMemory() with { Web = web, Window = new MemoryWindow(100, height) });
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
    }

    public ClientHost Host => online.Host;

    /// <summary>"post api/v4/my_items/send_item {…}", in the order asked. Questions without a body end with the path.</summary>
    public List<string> Asked =>
        web.Asked.ConvertAll(request =>
            $"{Describe(request)} {(request.Body is null ? "" : Encoding.UTF8.GetString(request.Body))}".TrimEnd()
        );

    /// <param name="question">The method and the path, such as "get api/v4/divisions".</param>
    /// <param name="status">0 for no answer at all.</param>
    public void Answer(string question, string text, int status = 200)
    {
        answers[question] = (status, text);
        // What is asked within the test continues in the engine's frames, and not wherever the test runner likes.
        online.Host.Frames();
    }

    public void Push(string command, string arguments)
    {
        var frame = JArray.Parse(arguments);
        frame.AddFirst(command);
        MuxReceiver.ExecCommand(frame);
    }

    public void Dispose() => online.Dispose();

    static string Describe(WebRequest request) => $"{request.Method.ToLowerInvariant()} {request.Address.PathAndQuery.Split('/', 3)[2]}";
}
