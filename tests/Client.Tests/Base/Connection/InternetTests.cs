/*
 * Starts three connectivity checks at once against a web that answers 204, then 200, then null;
 * only 204 counts as online, and the callbacks run in later frames, in order.
 */
namespace Quorzel.Client.Tests.Connection;

public class InternetTests
{
    [Fact]
    public void Each_check_gets_its_own_answer()
    {
        using var host = new ClientHost();
        var statuses = new Queue<int>([204, 200]);
        ((ScriptedWeb)host.Engine.Platform.Web).Answer = _ => statuses.TryDequeue(out var status) ? ScriptedWeb.Text("", status) : null;
        var answers = new List<bool>();
        for (var i = 0; i < 3; i++)
            InternetUtility.CheckInternetConnection(answers.Add);
        Assert.Empty(answers);
        host.Frames(3);
        Assert.Equal([true, false, false], answers);
    }
}
