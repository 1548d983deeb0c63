namespace Quorzel.Client.Tests.Games;

public sealed class TestersToolsTests : TableStage
{
    [Theory]
    [InlineData(""" "password":"my pass","id":1 """, """ "password":***","id":1 """)]
    [InlineData("""["change",["password"],"2846"]""", """["change",["password"],***"]""")]
    [InlineData("wss://mux/?session=abc&v=2", "wss://mux/?session=***&v=2")]
    [InlineData("Error Reading Key: hs.bid", "Error Reading Key: hs.bid")]
    public void The_log_shows_no_secrets(string line, string shown) => Assert.Equal(shown, LogViewer.Hide(line));

    [Theory]
    [InlineData("LLR", true)]
    [InlineData("LRLLR", false)]
    public void Only_the_right_presses_bring_up_the_log(string presses, bool isSeen)
    {
        Open("");
        Publisher.Current = Publisher.Current with { LogSequence = "112" };
        var table = Scenes.Place(EnableReporter.Build()!);
        var gesture = table.GetInChildren<EnableReporter>()!;
        foreach (var press in presses)
            if (press == 'L')
                gesture.LeftDown();
            else
                gesture.RightDown();
        Assert.Equal(isSeen, table.FindDeepChild("Log")!.IsActive);
    }
}
