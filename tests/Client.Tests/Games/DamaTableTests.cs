using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>Dama by mouse, from both sides.</summary>
public sealed class DamaTableTests : PlayedTable
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_game_is_played_to_its_summary_and_the_next_one_from_the_other_side(string language)
    {
        using var host = Start(language);
        host.Click("50");
        host.Click("53");
        host.Click("50");
        host.Click("40");
        host.Until(() => GameStore.Read("table")![4]![0]!.HasValues, "the man to move", 30);
        WaitForTurn(host);

        Server.Control.PlaysForPlayers = true;
        GameStore.UpdateGameState(new JObject { ["action"] = "set_away" });
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 600);
        Server.Control.PlaysForPlayers = false;

        host.PlayAgain();
        WaitForTurn(host);
        Assert.Equal(1, GameStore.GetMyIndex());
        Assert.True(Scenes.Find("10")!.Transform.Position.Y < Scenes.Find("60")!.Transform.Position.Y);
        host.Click("24");
        host.Click("34");
        host.Until(() => GameStore.Read("table")![3]![4]!.HasValues, "the man to move", 30);
        WaitForTurn(host);
    }

    static void WaitForTurn(TestHost host)
    {
        host.Until(() => !GameStore.IsMyTurn() || GameStore.InState("in_hand"), "an answer", 30);
        host.Until(() => GameStore.InState("in_hand") && GameStore.IsMyTurn() && BoardHelpers.LegalMoves().Count > 0, "the player's turn", 60);
        host.Seconds(0.5);
    }

    PlayingHost Start(string language)
    {
        var host = SitDown("Dama", language);
        WaitForTurn(host);
        return host;
    }
}
