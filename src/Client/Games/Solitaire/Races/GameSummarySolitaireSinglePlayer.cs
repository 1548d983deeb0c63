using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.GameSummarySolitaireSinglePlayer>("Prefabs/Popups/Games/All/GameSummarySolitaireSinglePlayer")]

namespace Quorzel;

/// <summary>Tells who played alone whether that was enough, and what was left.</summary>
public sealed class GameSummarySolitaireSinglePlayer : Component, ITemplate
{
    const string Terms = "ingame.popups.game_summary.", Logged = "game_summary_solitaire_single_player_popup_";
    const float CardsFly = 2;

    public required LocalizedText summaryTitle { get; init; }
    public required Label statsTitle { get; init; }
    public required Image summaryResultImage { get; init; }
    public required QuorzelGenericButton playAgainBtn { get; init; }
    public required QuorzelGenericButton eventPageBtn { get; init; }
    public required QuorzelGenericButton homeButton { get; init; }

    /// <summary>Beside a time.</summary>
    public required SceneObject statsImage { get; init; }

    public static SceneObject Build()
    {
        var (title, stats) = (new LocalizedText(), Theme.Title1.Label(Theme.Ivory));
        var mark = new Image { KeepsProportions = true, TakesRays = false };
        var again = new GenericButton("PlayAgain") { Surface = Theme.Buttons.Play, Type = Theme.Title1, Term = "ingame.popup.play_again" };
        var events = new GenericButton("EventPage") { Surface = Theme.Buttons.Play, Type = Theme.Title1, Term = "game_event.challenge_page" };
        var home = new GenericButton("Home") { Surface = Theme.Buttons.Outline, Icon = "home", Term = "ingame.popups.to_home", Height = Theme.ButtonHeight.Medium, Type = Theme.ButtonM };
        var clock = new Icon("timer", Theme.Mist, 44);
        var panel = TablePopup.Panel("GameSummarySolitaireSinglePlayer");
        panel.Components.Add(new GameSummarySolitaireSinglePlayer { summaryTitle = title, statsTitle = stats, summaryResultImage = mark, playAgainBtn = again.Component, eventPageBtn = events.Component, homeButton = home.Component, statsImage = clock });
        panel.Children.Add(new SceneObject("Mark") { Components = { mark, new LayoutElement { PreferredWidth = 120, PreferredHeight = 120 } } });
        panel.Children.Add(new SceneObject("Title") { Components = { Theme.Headline1.Label(Theme.BrassLight), title } });
        panel.Children.Add(new SceneObject("Stats")
        {
            Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.Step }, new ReadingOrder() },
            Children = { clock, new SceneObject("Number") { Components = { stats } } },
        });
        panel.Children.Add(again);
        panel.Children.Add(events);
        panel.Children.Add(home);
        return panel;
    }

    protected override void WhenStarted()
    {
        playAgainBtn.OnClick(() =>
        {
            Log("play_again_button_clicked");
            GameStore.PlayAgain();
        });
        eventPageBtn.OnClick(() =>
        {
            Log("back_to_event_page_button_clicked");
            Leave();
        });
        homeButton.OnClick(Leave);
    }

    protected override void WhenEnabled()
    {
        Render();
        Object.Transform.LocalScale = System.Numerics.Vector3.Zero;
        CallLater(() => Object.Transform.ScaleTo(1, 0.4).Ease(Ease.OutBack), SolitaireHelper.IsAutoFinishedSeed() ? CardsFly : 0.15f);
    }

    void Render()
    {
        eventPageBtn.Object.SetActive(GameStore.IsEventGame());
        playAgainBtn.Object.SetActive(!GameStore.IsEventGame());
        homeButton.Object.SetActive(!GameStore.IsEventGame());
        var (hasWon, isByMoves) = (GameStore.iAmWinner(), SolitaireHelper.IsMovesMatch());
        var moves = Math.Max(SolitaireHelper.GetPlayerRemainingMoves(0), 0);
        var timeLeft = Math.Max(SolitaireHelper.GetTimeToLose(), 0);
        summaryResultImage.Sprite = Resources.Load<Sprite>(hasWon ? "Icons/check" : isByMoves ? "Icons/undo" : "Icons/timer");
        summaryResultImage.Color = hasWon ? Theme.Mint : Theme.Coral;
        summaryTitle.Term = Terms + "title." + (hasWon, isByMoves) switch
        {
            (true, true) => "beat_moves",
            (true, false) => "beat_clock",
            (false, true) => moves < 1 ? "moves_out" : SolitaireHelper.GetMatchRemainingTime() > 0 ? "surrender_moves_match" : "moves_match_kicked",
            (false, false) => timeLeft > 0 ? "surrender_time_match" : "time_out",
        };
        statsTitle.Text = isByMoves
            ? I18n.T(Terms + "stats.remaining_moves", "MOVES", moves.ToString(CultureInfo.InvariantCulture))
            : TimeSpan.FromSeconds(timeLeft).ToString(@"mm\:ss", CultureInfo.InvariantCulture);
        statsImage.SetActive(!isByMoves);
        statsTitle.Color = hasWon ? Theme.Ivory : Theme.Coral;
    }

    static void Leave()
    {
        UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new Newtonsoft.Json.Linq.JObject());
        OurSceneManager.GetBack();
    }

    static void Log(string trigger) => QuorzelHandlers.VarduneLog(new InterfaceEvent(new(Logged + trigger, InterfaceEvent.ComponentType.game_summary)));
}
