using Quorzel.Games.Cards;
using Quorzel.Games.Zadezuza;

namespace Quorzel.Client.Tests.Games;

/// <summary>Zadezuza by mouse, from home to the summary.</summary>
public sealed class ZadezuzaTableTests : PlayedTable
{
    [Theory]
    [InlineData("Zadezuza", 4, "Arabic")]
    [InlineData("ZadezuzaComplex", 2, "English")]
    public void A_quick_game_is_played_by_mouse_to_its_summary(string game, int players, string language)
    {
        using var host = SitDown(game, language, new() { ["num_players"] = players }, isQuick: true);
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        var isReloaded = false;
        for (var turn = 0; !GameStore.InState("after_hands") && turn < 40; turn++)
        {
            host.Until(() => GameStore.InState("after_hands") || Playable() != null || HasChoice, "something to do", 120);
            host.Seconds(0.5);
            if (turn > 6 && !isReloaded && Playable() != null)
            {
                isReloaded = true;
                TablePicture.AssertSameAfterReload(host, game);
            }
            if (Playable() is { } card)
                Throw(host, card, drag: turn % 2 == 0);
            else if (Scenes.Find("Option0") is { } option)
                host.Click(option);
            else if (Selectable != null)
                host.Click(Camera.WorldToScreen(Selectable.Transform.Position));
            if (Scenes.Find("MarbleChooser")!.Transform.LocalScale.X > 0)
                host.Click("Pick0");
            host.Seconds(0.5);
        }
        // Somebody else goes on from there.
        Server.Control.PlaysForPlayers = true;
        GameStore.SetAwayPlayer();
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 2000);
        Assert.Equal(2, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    static ZadezuzaMarble? Selectable => ZadezuzaManager.Instance.Marbles.FirstOrDefault(marble => marble.selectable);

    static bool HasChoice => Scenes.Find("Option0") is not null || Selectable != null;

    static PlayableCard? Playable() => Scenes.FindAll<PlayableCard>().FirstOrDefault(card => card.interactable && card.Object.Parent?.Name == "Hand");

    static void Throw(PlayingHost host, PlayableCard card, bool drag)
    {
        PlayHeld(host, card, drag);
        host.Until(() => card.Object.Parent?.Name != "Hand", "the card to leave the hand", 10);
    }
}
