/*
 * Fills a localized line with the final score and the turn's seconds from the game options, at
 * each change:gs while it is enabled.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Below the game's name: the score that ends the game, and the seconds of a turn.</summary>
sealed class GameGoal : Component
{
    readonly string[] events = ["change:gs"];

    public static SceneObject Build() => new("Goal")
    {
        Components = { Theme.Caption2.Label(Theme.Mist), new LocalizedText { Term = "ingame.goal" }, new GameGoal() },
    };

    public void Change()
    {
        var score = GameStore.Read("game_options.final_score").ToText();
        var text = Object.Get<LocalizedText>()!;
        // Without a final score, or in a quick game, the whole line is hidden, seconds included.
        Object.Get<Label>()!.Enabled = score != "" && !GameStore.IsQuickGame();
        text.SetParameter("SCORE", score);
        text.SetParameter("SECONDS", GameStore.Read("game_options.play_timeout").ToText());
    }

    protected override void WhenEnabled()
    {
        GameEventManager.On(events, Change);
        // Changes are not heard while disabled, so the line catches up here.
        Change();
    }

    protected override void WhenDisabled() => GameEventManager.RemoveListener(events, Change);
}
