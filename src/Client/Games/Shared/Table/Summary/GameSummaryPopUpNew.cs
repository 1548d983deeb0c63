using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Who has won, with what score, and where to go from here.</summary>
sealed partial class GameSummaryPopUpNew : StateWidget
{
    const double BackgroundFades = 0.5;

    public GenericButton playButton = null!, challengePageButton = null!, homeButton = null!, quickChatButton = null!;
    public LocalizedText playTerm = null!;
    public Badge nextGamePlayers = null!;
    public Image background = null!;
    public PopupPanel mainContainer = null!;
    public SceneObject buttonContainer = null!;
    public SummaryHeader header = null!;
    public SceneObject titleTeamUpperContainerText = null!, titleTeamLowerContainerText = null!;
    public SceneObject uppperContainer = null!, lowerContainer = null!;

    List<SummaryPanel> panels = [];

    protected override string[] events { get; } = ["change:gs:next_game_players"];

    public void Render()
    {
        Analytics.Log("Started Rendering");
        AnimateOpening();
        RenderHeader();
        RenderButtons();
        RenderRows();
        ShowPanels();
        FinalResult.AskForRating();
    }

    public override void Change() => UpdateNextGamePlayersBadge();

    public void UpdateNextGamePlayersBadge() => nextGamePlayers.Component.Count = GameStore.GetNextGamePlayersCount();

    protected override void WhenEnabled()
    {
        Render();
        base.WhenEnabled();
    }

    void ShowPanels() => panels.ForEach(panel => panel.Show(panel.IsOffered));

    void AnimateOpening()
    {
        mainContainer.Object.SetActive(false);
        background.Color = background.Color.WithAlpha(0);
        background.FadeTo(Theme.Scrim.Alpha / 255f, BackgroundFades).OnComplete(() =>
        {
            var body = mainContainer.Transform;
            body.Size = OurSceneManager.InPortraitScene() ? new(865, TableLayout.Between(1240, 1370)) : new(1600, 980);
            // On a short screen the star keeps clear of the game's name.
            body.AnchoredPosition = TableLayout.Current.IsShort ? new(0, -21) : Vector2.Zero;
            mainContainer.Object.SetActive(true);
            body.LocalScale = new Vector3(Theme.Motion.PopupFrom);
            body.ScaleTo(1, Theme.Motion.PopupIn).Ease(Ease.OutBack);
        });
    }

    void RenderHeader()
    {
        var (isDraw, isPlaying, hasWon) = (FinalResult.IsDraw, GameStore.IAmPlaying(), GameStore.iAmWinner());
        header.Show(isDraw ? SummaryHeader.Result.Draw : !isPlaying ? SummaryHeader.Result.Watched : hasWon ? SummaryHeader.Result.Win : SummaryHeader.Result.Loss);
        // The winners lie in the upper block, unless the player is none of them.
        titleTeamUpperContainerText.SetActive(!isDraw && (hasWon || !isPlaying));
        titleTeamLowerContainerText.SetActive(!isDraw && isPlaying && !hasWon);
    }

    void RenderRows()
    {
        uppperContainer.DestroyChildrenNow();
        lowerContainer.DestroyChildrenNow();
        var winners = FinalResult.Rows.Where(row => row.HasWon).ToArray();
        var losers = FinalResult.Rows.Where(row => !row.HasWon).ToArray();
        if (FinalResult.IsDraw)
        {
            // Nobody has won, or several have.
            var half = (winners.Length > 0 ? winners : losers).Length / 2;
            Fill([.. winners.Concat(losers).Take(half)], uppperContainer);
            Fill([.. winners.Concat(losers).Skip(half)], lowerContainer);
            return;
        }
        // Partners may share a row.
        var term = "game_summary.winners" + winners.Sum(row => row.Seats.Length) switch { 1 => ".one", 2 => ".two", _ => "" };
        foreach (var title in new[] { titleTeamUpperContainerText, titleTeamLowerContainerText })
            title.GetInChildren<LocalizedText>(includeInactive: true)!.Term = term;
        var isLost = GameStore.IAmPlaying() && !GameStore.iAmWinner();
        Fill(winners, isLost ? lowerContainer : uppperContainer);
        Fill(losers, isLost ? uppperContainer : lowerContainer);
    }

    static void Fill(FinalRow[] rows, SceneObject container)
    {
        foreach (var row in rows)
            container.Children.Add(new SummaryRow(row));
    }
}
