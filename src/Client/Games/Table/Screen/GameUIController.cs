/*
 * Keeps the header title and the line of rules in step with the state. Build gives one
 * LocalizedText both to the scene object and to the controller, so what Change sets is what the
 * label shows. Change does nothing while the state is empty or the table is off the screen.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Writes into the header which game is played, and below it by which rules.</summary>
public sealed class GameUIController : StateWidget
{
    const float FromTop = 145, Width = 560, Height = 48;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info"];

    public required LocalizedText rules { get; init; }

    public static SceneObject Build()
    {
        var rules = new LocalizedText();
        return new SceneObject("Rules")
        {
            Transform = { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1), AnchoredPosition = new(0, -FromTop), Size = new(Width, Height) },
            Components = { Theme.Caption1.Label(Theme.Mist), rules, new GameUIController { rules = rules } },
        };
    }

    public override void Change()
    {
        // While the table slides away, the header is the next screen's.
        if (GameStore.IsEmpty() || !GameStore.IsTableOnScreen())
            return;
        OurSceneManager.GetActiveHeaderTitle()?.SetTitle(I18n.TFixer("games." + GameStore.GetGameModuleName()));

        var score = GameStore.Read("game_options.final_score").ToText();
        rules.SetParameter("SCORE", score);
        rules.SetParameter("SECONDS", GameStore.Read("game_options.play_timeout").ToText());
        // A quick game comes before all else, whatever its final score. Otherwise an empty final
        // score selects the rules of speed, and a score such as 51 those of score.
        rules.Term = GameStore.IsQuickGame() ? "ingame.rules.one_round" : score == "" ? "ingame.rules.speed" : "ingame.rules.score";
    }
}
