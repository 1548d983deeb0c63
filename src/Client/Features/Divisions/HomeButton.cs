using Quorzel.Helpers;
using Quorzel.Home;
using Quorzel.Interface;

namespace Quorzel.Divisions;

/// <summary>Leads from home to the division of its game, and tells how long the season goes on. Without a division it is gone.</summary>
sealed class HomeButton : Component
{
    const float Width = 176,
        Height = 212,
        PictureSize = 128,
        DotSize = 32,
        TagSize = 64;
    const double Unfolding = 0.5,
        UntilNextSeason = 3;

    ActiveDivision? currentActiveDivision;
    long? ended;

    public required GenericButton button { get; init; }
    public required CountDownTimer timer { get; init; }
    public required SceneObject timerObj { get; init; }
    public required SceneObject endOfSeasonStatement { get; init; }
    public required SceneObject indicator { get; init; }
    public required SceneObject newTag { get; init; }

    string IndicatorKey => $"{currentActiveDivision?.game_module}_{currentActiveDivision?.id}";

    public static SceneObject Build()
    {
        var time = Theme.Caption1.Label(Theme.Ivory);
        time.Wraps = false;
        var countDown = new CountDownTimer { endsAtText = time, timerSettings = { showNumOfDays = true, showSeconds = false } };
        var home = new HomeButton
        {
            button = new("Division")
            {
                Surface = HomeButtons.Quiet,
                Width = Width,
                Height = Height,
                Padding = default,
            },
            timer = countDown,
            timerObj = new("Time")
            {
                Transform =
                {
                    AnchorMin = new(0, 0),
                    AnchorMax = new(1, 0),
                    Pivot = new(0.5f, 0),
                    Size = new(0, 64),
                },
                Components = { time, countDown },
            },
            endOfSeasonStatement = new("Over")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(0, 0),
                    AnchorMax = new(1, 0),
                    Pivot = new(0.5f, 0),
                    Size = new(0, 64),
                },
                Components =
                {
                    Theme.Caption2.Label(Theme.Mist),
                    new LocalizedText { Term = "divisions.over" },
                },
            },
            indicator = new("Unseen")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(1, 1),
                    AnchorMax = new(1, 1),
                    Size = new(DotSize),
                    AnchoredPosition = new(-12),
                },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Buttons.Red.Top,
                        Radius = Corners.Pill,
                        OutlineColor = Theme.Night,
                        OutlineWidth = 4,
                        TakesRays = false,
                    },
                },
            },
            newTag = Tag(),
        };
        var face = new SceneObject("Face")
        {
            Components = { new LayoutElement { IgnoresLayout = true } },
            Children =
            {
                new Artwork("Divisions/division", PictureSize, name: "Picture")
                {
                    Transform =
                    {
                        AnchorMin = new(0.5f, 1),
                        AnchorMax = new(0.5f, 1),
                        Pivot = new(0.5f, 1),
                        AnchoredPosition = new(0, -12),
                    },
                },
                home.timerObj,
                home.endOfSeasonStatement,
                home.indicator,
                home.newTag,
            },
        };
        face.Transform.Fill();
        home.button.Children.Add(face);
        home.button.Object.ActiveSelf = false;
        return new("Divisions") { Components = { new VerticalGroup(), home }, Children = { home.button } };
    }

    public void Enable(ActiveDivision activeDivision)
    {
        var isAnother = currentActiveDivision?.game_module != activeDivision.game_module;
        currentActiveDivision = activeDivision;
        button.Object.SetActive(true);
        UpdateTimer();
        HandleNewTagAndIndicator();
        if (!isAnother)
            return;
        button.Transform.LocalScale = new(1, 0, 1);
        button.Transform.ScaleTo(1, Unfolding).Ease(Ease.OutBack);
    }

    public void Disable()
    {
        currentActiveDivision = null;
        button.Object.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        button.Component.OnClick(OnClick);
        ended = null;
        UniduxWrapper.Follow(
            this,
            state => (SignedIn.Settings?.active_divisions_list, state.GetState<GameListState>().gameName),
            shown =>
            {
                if (shown.active_divisions_list?.Find(division => division.game_module == shown.gameName) is { } division)
                    Enable(division);
                else
                    Disable();
            }
        );
    }

    /// <summary>It is new to who sees it first.</summary>
    protected override void WhenDisabled() => newTag.SetActive(false);

    static SceneObject Tag()
    {
        var tag = NewTagAnimatedBadge.Build("New", TagSize);
        (tag.ActiveSelf, tag.Transform.AnchorMin, tag.Transform.AnchorMax, tag.Transform.AnchoredPosition) = (
            false,
            new(0, 1),
            new(0, 1),
            new(12, -12)
        );
        return tag;
    }

    void HandleNewTagAndIndicator()
    {
        if (newTag.ActiveSelf)
            return;
        newTag.SetActive(Helper.ShouldShowNewTags());
        indicator.SetActive(!newTag.ActiveSelf && Helper.ShouldShowIndicator(IndicatorKey));
    }

    void UpdateTimer()
    {
        var left = Helper.UpdateTimer(currentActiveDivision!.ends_at);
        ShowSeason(left > 0);
        if (left > 0)
            timer.StartTimer((long)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow.AddSeconds(left)), () => ShowSeason(isRunning: false));
    }

    void ShowSeason(bool isRunning)
    {
        timerObj.SetActive(isRunning);
        endOfSeasonStatement.SetActive(!isRunning);
        if (isRunning || ended == currentActiveDivision?.id)
            return;
        ended = currentActiveDivision?.id;
        CallLater(DivisionsActions.FindNextSeasons, UntilNextSeason);
    }

    void OnClick()
    {
        var key = IndicatorKey;
        QuorzelHandlers.VarduneLog(
            new DivisionsInterfaceEvent("divisions_home_button_clicked", new() { ["game_module"] = HomeHub.GetCurrentGame() })
        );
        OurSceneManager.GoToScene("DivisionsLobby", () => Helper.TurnOffIndicator(key));
    }
}
