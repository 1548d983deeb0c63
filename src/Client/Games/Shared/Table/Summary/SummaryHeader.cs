using Quorzel.Interface;

namespace Quorzel;

/// <summary>How the game has ended for whoever looks at it, and which game it was.</summary>
sealed class SummaryHeader : KitObject
{
    readonly LocalizedText title = new() { Term = "game_summary.win" };
    readonly Label game = Theme.Subtitle2.Label(Theme.Mist);

    public SummaryHeader() : base("Header")
    {
        Components.Add(new VerticalGroup { Alignment = Alignment.MiddleCenter });
        Children.Add(new SceneObject("Result") { Components = { Theme.Display3.Label(Theme.BrassLight), title } });
        Children.Add(new SceneObject("Game") { Components = { game } });
    }

    /// <summary>In the star on the upper edge, for which wide tables have no room.</summary>
    public static string? Icon => TableLayout.Current.IsWide ? null : "trophy";

    public enum Result { Win, Loss, Draw, Watched }

    public void Show(Result result)
    {
        title.Term = result switch
        {
            Result.Win => "game_summary.win",
            Result.Loss => "game_summary.loss",
            Result.Draw => "game_summary.draw",
            _ => "game_summary.watched",
        };
        game.Text = I18n.T("games." + GameStore.GetGameModuleName());
    }
}
