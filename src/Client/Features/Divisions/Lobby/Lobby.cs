using System.Globalization;
using Quorzel.Helpers;
using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Divisions;

/// <summary>The division of home's game: its levels as a road, the season's clock, and the way to those who play for points.</summary>
sealed partial class Lobby : Component
{
    const double Fading = 0.2,
        BeforeHint = 1,
        UntilNextSeason = 3;

    string? currentGameName;
    int asked;
    bool isLoading;

    public required List scroller { get; init; }
    public required LocalizedText title { get; init; }
    public required Label Standing { get; init; }
    public required CountDownTimer countDownTimer { get; init; }
    public required Label multiplierTotalState { get; init; }
    public required Image multiplierIcon { get; init; }
    public required Hint multiplierTooltip { get; init; }
    public required GenericButton compsButton { get; init; }

    /// <summary>Stands in place of the button once the season is over.</summary>
    public required SceneObject seasonText { get; init; }

    /// <summary>Lies over everything until there is something to see.</summary>
    public required SceneObject foreground { get; init; }

    DivisionsGamesList gamesList = null!;
    GenericButton multiplierButton = null!,
        timerObj = null!;
    Division? currentDivision;

    public void LoadCurrentDivisions()
    {
        var mine = ++asked;
        isLoading = true;
        DivisionsActions.LoadCurrentDivisions(
            (division, user, summary) =>
            {
                if (this == null || mine != asked)
                    return;
                isLoading = false;
                if (division is null || user is null)
                {
                    Leave();
                    return;
                }
                currentDivision = division;
                Render(division, user);
                if (summary is not null)
                    SeasonSummaryPopup.Show(summary);
                if (Helper.ShouldShowDivisionTutorial())
                    PopupsScheduler.Enqueue(InfoPopup.Describe());
                else if (summary is null && multiplierButton.Object.ActiveSelf && Helper.ShouldShowMultiplierTooltip(division.id))
                    CallLater(OpenMultiplierTooltip, BeforeHint);
            },
            () =>
            {
                if (this == null || mine != asked)
                    return;
                isLoading = false;
                Leave();
            }
        );
    }

    /// <summary>Shows the division of a game that the player has just chosen. A change of the game has it loaded already.</summary>
    public void ForceRefreshScene()
    {
        Cover();
        if (!isLoading && currentGameName == HomeHub.GetCurrentGame())
            LoadCurrentDivisions();
    }

    protected override void WhenCreated()
    {
        compsButton.Component.OnClick(() =>
        {
            LogData("go_to_competitions");
            HomeButtons.OpenCompetitionsList();
        });
        multiplierButton.Component.OnClick(OpenMultiplierTooltip);
        timerObj.Component.OnClick(scroller.OnTimerClicked);
    }

    protected override void WhenEnabled()
    {
        currentGameName = null;
        UniduxWrapper.Follow(
            this,
            state => state.GetState<GameListState>().gameName,
            game =>
            {
                if (game == currentGameName)
                    return;
                currentGameName = game;
                LoadCurrentDivisions();
            }
        );
    }

    protected override void WhenDisabled() => CancelCalls(LoadCurrentDivisions);

    /// <summary>Without a division there is nothing to stay for, unless the player has left already. One that is shown may stay.</summary>
    void Leave()
    {
        if (currentDivision is not null)
            FinishSceneLoading();
        else if (Object.IsActive)
            OurSceneManager.GetBack();
    }

    void Render(Division division, User user)
    {
        title.SetParameter("GAME", I18n.TFixer(GamesHelper.GetGameName(division.game_module ?? "", fix: false)));
        Standing.Text = I18n.T(
            "divisions.standing",
            new Dictionary<string, string>
            {
                ["RANK"] = Helper.GetDivisionRankAsString(user.rank),
                ["POINTS"] = Item.GetScoreFormat(user.points),
            }
        );
        scroller.RenderList(division.division_levels ?? [], user, division.id);
        RenderTimer(division.ends_at);
        RenderMultiplier(user.multiplier);
        FinishSceneLoading();
    }

    void RenderTimer(int endsAt)
    {
        ShowSeason(endsAt >= 1);
        if (endsAt >= 1)
            countDownTimer.StartTimer((long)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow.AddSeconds(endsAt)), () =>
            {
                ShowSeason(isRunning: false);
                CallLater(LoadCurrentDivisions, UntilNextSeason);
            });
    }

    void ShowSeason(bool isRunning)
    {
        timerObj.Object.SetActive(isRunning);
        compsButton.Object.SetActive(isRunning);
        seasonText.SetActive(!isRunning);
    }

    void RenderMultiplier(MultiplierData? multiplier)
    {
        var isShown = multiplier is { IsNullOrZero: false };
        multiplierButton.Object.SetActive(isShown);
        if (!isShown)
            return;
        ImageLoader.LoadSpriteToTarget(multiplier!.multiplier_image, multiplierIcon);
        var (games, value) = (
            multiplier.multiplier_games_count.ToString(CultureInfo.InvariantCulture),
            multiplier.multiplier_value.ToString(CultureInfo.InvariantCulture)
        );
        multiplierTooltip.Text = I18n.T(
            "divisions.multiplier.tooltip",
            new Dictionary<string, string> { ["AMOUNT"] = games, ["MULTIPLIER"] = value },
            count: multiplier.multiplier_games_count
        );
        multiplierTotalState.Text = $"{multiplier.remaining_games_with_bonus}/{games}";
    }

    void OpenMultiplierTooltip()
    {
        LogData("open_multiplier_tooltip");
        multiplierTooltip.Component.Render();
    }

    static void ShowInfo() => PopupsScheduler.Show(InfoPopup.Describe());

    void Cover()
    {
        foreground.Get<TransparencyGroup>()!.Alpha = 1;
        foreground.SetActive(true);
    }

    void FinishSceneLoading()
    {
        if (foreground.ActiveSelf)
            foreground
                .Get<TransparencyGroup>()!
                .FadeTo(0, Fading)
                .After(0.1)
                .Ease(Ease.OutCubic)
                .OnComplete(() => foreground.SetActive(false));
    }

    void LogData(string data) =>
        QuorzelHandlers.VarduneLog(
            new DivisionsInterfaceEvent(
                "divisions_lobby_buttons_clicked",
                new() { ["source_id"] = currentDivision?.id.ToString(CultureInfo.InvariantCulture) ?? "", ["button"] = data }
            )
        );
}
