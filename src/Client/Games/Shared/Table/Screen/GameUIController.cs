using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Says which game is played, and below it by which rules. Upright tables have the name in the application's header.</summary>
public sealed class GameUIController : StateWidget
{
    const float RulesHeight = 48, SmallestRules = 24;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info", "change:gs:round"];

    public required LocalizedText rules { get; init; }

    /// <summary>Of wide tables, where the header would lie over a seat.</summary>
    public LocalizedText? title { get; init; }

    public static SceneObject Build(TableLayout places)
    {
        var rules = new LocalizedText();
        if (!places.IsWide)
        {
            return new SceneObject("Rules")
            {
                Transform = { AnchoredPosition = new(0, places.Screen.Y / 2 - TableLayout.Between(137, 145)), Size = new(places.Title.Width, RulesHeight) },
                Components = { Theme.Caption1.Label(Theme.Mist), rules, new GameUIController { rules = rules }, new TableLight() },
            };
        }
        var title = new LocalizedText();
        var start = I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;
        var line = Theme.Caption1.Label(Theme.Mist, alignment: start);
        // Long rules end where the table begins.
        (line.Wraps, line.LargestSize, line.SmallestSize) = (false, Theme.Caption1.Size, SmallestRules);
        var lines = new SceneObject("Rules")
        {
            Components = { new VerticalGroup { Alignment = Alignment.MiddleCenter, ExpandsWidth = true }, new GameUIController { rules = rules, title = title }, new TableLight() },
            Children =
            {
                new SceneObject("Title") { Components = { Theme.Title1.Label(Theme.Ivory, alignment: start), title } },
                new SceneObject("Line") { Components = { line, rules } },
            },
        };
        places.Title.ApplyTo(lines.Transform);
        return lines;
    }

    public override void Change()
    {
        // While the table slides away, the header is the next screen's.
        // Some games have their players in its place.
        if (GameStore.IsEmpty() || !GameStore.IsTableOnScreen() || TableLayout.Current.Title.Width == 0)
            return;
        if (title == null)
            OurSceneManager.GetActiveHeaderTitle()?.SetTitle(I18n.TFixer(GamesHelper.GetGameName(GameStore.GetGameModuleName(), fix: false)));
        else
            title.Term = GamesHelper.GetGameName(GameStore.GetGameModuleName(), fix: false);

        var score = GameStore.Read("game_options.final_score").ToText();
        rules.SetParameter("SCORE", score);
        rules.SetParameter("SECONDS", GameStore.Read("game_options.play_timeout").ToText());
        var clock = (int)GameStore.Read("chess_player_time", 0);
        rules.SetParameter("MINUTES", ((clock > 0 ? clock : (int)GameStore.Read("match_length", 0)) / 60).ToString(CultureInfo.InvariantCulture));
        var rounds = GameStore.HasMaxRounds() ? GameStore.GetMaxRounds() : 0;
        rules.SetParameter("ROUND", GameStore.GetCurrentRound().ToString(CultureInfo.InvariantCulture));
        rules.SetParameter("ROUNDS", rounds.ToString(CultureInfo.InvariantCulture));
        rules.Term = GameStore.gameModule is { TakesTurns: false } ? GameStore.GetNumPlayers() == 1 ? "ingame.rules.alone" : "ingame.rules.race"
            : clock > 0 ? "ingame.rules.clock"
            : GameStore.IsQuickGame() ? "ingame.rules.one_round"
            : score != "" ? "ingame.rules.score"
            : rounds > 1 ? "ingame.rules.rounds"
            : "ingame.rules.speed";
    }

    protected override void WhenEnabled()
    {
        if (title != null)
            OurSceneManager.GetActiveHeaderTitle()?.Object.SetActive(false);
        base.WhenEnabled();
    }
}
