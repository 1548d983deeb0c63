using Quorzel.LocalServer;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Tonj;

namespace Quorzel.Client.Tests.Games;

/// <summary>Tonj by mouse, from home to the summary.</summary>
public sealed class TonjTableTests : PlayedTable
{
    const string Deck = "stack_p_0_deck";

    static readonly string[] houses = [.. Enumerable.Range(0, TonjRules.Houses).Select(number => $"stack_h_{number}")];

    private protected override LocalServerOptions ServerOptions => ForTesters;

    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string language)
    {
        using var host = SitDown("Tonj", language);
        for (var turn = 0; turn < 45 && WaitForTurn(host); turn++)
        {
            if (turn % 40 == 3)
                TablePicture.AssertSameAfterReload(host, $"Turn {turn}");
            Play(host);
        }
        EndGame(host);

        host.PlayAgain();
        Assert.True(WaitForTurn(host));
        Play(host);
    }

    /// <summary>False once the game is over.</summary>
    static bool WaitForTurn(TestHost host)
    {
        host.Until(
            () => GameStore.InState("after_hands") || (GameStore.InState("in_hand") && GameStore.IsMyTurn()),
            "the player's turn",
            60
        );
        return !GameStore.InState("after_hands");
    }

    /// <summary>Whoever has sent nothing tries again: what came from the server meanwhile may have moved the cards.</summary>
    void Play(TestHost host)
    {
        // Of the stacks, and whose turn it is.
        var (before, heard) = (GameStore.Read("hs").ToText(), Heard);
        for (var tries = 0; tries < 5 && Heard == heard; tries++)
        {
            Try(host);
            for (var wait = 0; wait < 100 && Heard == heard; wait++)
                host.Seconds(0.1);
        }
        host.Until(() => GameStore.Read("hs").ToText() != before, "something to happen", 60);
        host.Seconds(0.3);
    }

    int Heard => Server.Log.Entries.Count(static entry => entry.Name == "engine/update_game_state");

    /// <summary>Sends aces up, lays the opened card on a house if one takes it, and discards it otherwise.</summary>
    static void Try(TestHost host)
    {
        if (Tonj.PlaysDeck)
        {
            var card = TopOf(Deck)!.Value;
            if (!TonjRules.IsAce(card) && Array.Find(houses, house => TonjRules.MayBuild(card, TopOf(house))) is { } target)
                Drag(host, Deck, target);
            else
                DoubleClick(host, Deck);
        }
        else if (houses.Append("stack_p_0_starter").FirstOrDefault(stack => TopOf(stack) is { } top && TonjRules.IsAce(top)) is { } ace)
        {
            DoubleClick(host, ace);
        }
        else
        {
            host.Click(Scenes.Find(Deck)!.Children[^1]);
        }
    }

    static Card? TopOf(string stack) =>
        GameStore.GetStack(GameStore.MapStackNameToRealStackName(stack)).LastOrDefault() is { } top ? new((int)top["val"]!) : null;

    static void DoubleClick(TestHost host, string stack)
    {
        var card = Scenes.Find(stack)!.Children[^1];
        // It may still be on its way.
        host.PointAt(card);
        Place place = Camera.WorldToScreen(card.Transform.Position);
        host.Click(place);
        host.Click(place);
    }

    static void Drag(TestHost host, string from, string to)
    {
        host.Press(Scenes.Find(from)!.Children[^1]);
        host.Seconds(0.2);
        // The card has yet to follow.
        host.DragTo(Camera.WorldToScreen(Scenes.Find(to)!.Transform.Position));
        host.Release();
    }
}
