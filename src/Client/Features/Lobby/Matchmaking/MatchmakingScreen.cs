using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.MatchmakingScreen>("Games/MatchMakingScreen")]

namespace Quorzel;

/// <summary>Covers everything while others are being searched for. It knows in which queue the player stands.</summary>
sealed class MatchmakingScreen : Component, ITemplate
{
    public const string PopupName = "matchmaking_screen_popup";

    const float PictureSize = 300,
        ButtonWidth = 520;
    const int Many = 5;
    const double Celebrating = 2;

    readonly List<MatchmakingSeat> seats = [];
    double seatAnimationDelay = 0.1;
    Action cancel = () => { };
    bool isFound;

    public required SceneObject OldMatchmakingScreen { get; init; }
    public required SceneObject NewMatchmakingScreen { get; init; }
    public required MatchmakingAnimator Animator { get; init; }
    public required MatchmakingSeatCounter seatCounter { get; init; }
    public required SceneObject opponentsContainer { get; init; }
    public required PlayerPicture avatar { get; init; }
    public required PlayerName nameLabel { get; init; }
    public required ParticleEmitter userFoundParticle { get; init; }
    public required SoundSource audioSource { get; init; }
    public required GenericButton CancelButton { get; init; }

    public static bool UseGlowMatchmakingLayout => SignedIn.Settings is { events_matchmaking_glow_layout: true };

    [ReturnsAlive]
    static MatchmakingScreen? Shown => PopupsScheduler.GetPopupFromList(PopupName)?.SceneObject?.GetInChildren<MatchmakingScreen>();

    public static SceneObject Build()
    {
        var (older, counter) = (MatchmakingAnimator.Build(), MatchmakingSeatCounter.Build());
        var screen = new MatchmakingScreen
        {
            avatar = new(PictureSize),
            nameLabel = new(Theme.Title1),
            userFoundParticle = RewardSparks.Burst(),
            audioSource = new(),
            seatCounter = counter.Get<MatchmakingSeatCounter>()!,
            opponentsContainer = new("Opponents")
            {
                Components =
                {
                    new HorizontalGroup { Spacing = Theme.Space.Inside, Alignment = Alignment.MiddleCenter },
                },
            },
            CancelButton = new("Cancel")
            {
                Surface = Theme.Buttons.Outline,
                Term = "matchmaking.leave",
                Width = ButtonWidth,
            },
            OldMatchmakingScreen = older,
            Animator = older.Get<MatchmakingAnimator>()!,
            NewMatchmakingScreen = new Column("Glow", Theme.Space.InsideWide, Alignment.MiddleCenter),
        };
        foreach (
            var part in (ReadOnlySpan<SceneObject>)
                [
                    PopupPanel.Line("Title", "matchmaking.searching", Theme.Display3, Theme.BrassLight),
                    new Column("Player", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
                    {
                        Children = { screen.avatar, screen.nameLabel },
                    },
                    screen.opponentsContainer,
                    counter,
                    PopupPanel.Line("Hint", "matchmaking.hint", Theme.Body1, Theme.Mist),
                    screen.CancelButton,
                ]
        )
            screen.NewMatchmakingScreen.Children.Add(part);
        screen.NewMatchmakingScreen.Transform.Fill();
        var sheet = new SceneObject("Matchmaking")
        {
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Dusk, Theme.Night) },
                screen,
                screen.audioSource,
            },
            Children =
            {
                older,
                screen.NewMatchmakingScreen,
                new SceneObject("Sparks") { Components = { screen.userFoundParticle } },
            },
        };
        sheet.Transform.Fill();
        return sheet;
    }

    public static bool MatchmakingPopupExists() => PopupsScheduler.ContainsPopup(PopupName);

    /// <param name="cancel">Tells the server that the player waits no more. Its answer closes the screen.</param>
    public static void ShowMatchmakingScreen(int seatCount, Action cancel)
    {
        if (
            PopupsScheduler.Show<MatchmakingScreen>(
                new BasePopup(PopupName)
                {
                    TemplatePath = "Games/MatchMakingScreen",
                    CloseBackground = false,
                    CloseButton = false,
                    OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                    DismissAnimation = new(PopupAnimation.PopupAnimationTween.None),
                }
            )
            is not { } screen
        )
            return;
        screen.cancel = cancel;
        screen.SetSeatCount(seatCount);
    }

    /// <summary>Players have been found. The older look closes by itself, the newer one when the callback has led to the table.</summary>
    public static void StartMatchedAnimation(Action? callback)
    {
        if (Shown is not { isFound: false } screen)
            return;
        screen.isFound = true;
        if (UseGlowMatchmakingLayout)
            screen.StartRoutine(screen.SetMatchFound(callback));
        else
            screen.Animator.StartPlayerFoundAnimation(Dismiss);
    }

    public static void Dismiss() => PopupsScheduler.Dismiss(PopupName);

    public static void CancelEvent() => OurWebSocket.Instance?.Send("game_events", "cancel", new JArray(false));

    /// <summary>The search is over. Whether a table follows is known a moment later.</summary>
    public static void DismissUnlessFound()
    {
        const double TableTakes = 1;
        if (Shown is { } screen)
            screen.CallLater(
                () =>
                {
                    if (!screen.isFound)
                        Dismiss();
                },
                TableTakes
            );
    }

    protected override void WhenCreated()
    {
        OldMatchmakingScreen.SetActive(!UseGlowMatchmakingLayout);
        NewMatchmakingScreen.SetActive(UseGlowMatchmakingLayout);
        CancelButton.Component.OnClick(() => cancel());
        if (!UseGlowMatchmakingLayout || SignedIn.User is not { } player)
            return;
        PlaySound("Matchmaking/searching", loop: true);
        avatar.Component.SetUser(player);
        nameLabel.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
    }

    void SetSeatCount(int seatCount)
    {
        Animator.TriggerSearchingForPlayersAnimation();
        seatCounter.SetSeatCount(seatCount);
        if (seatCount >= Many)
            seatAnimationDelay /= 2;
        for (var k = 0; k < seatCount - 1; k++)
        {
            var seat = MatchmakingSeat.Build(seatAnimationDelay * (seatCount - 2 - k));
            opponentsContainer.Children.Add(seat);
            seats.Add(seat.Get<MatchmakingSeat>()!);
        }
    }

    IEnumerator<Wait> SetMatchFound(Action? callback)
    {
        CancelButton.Object.SetActive(false);
        PlaySound("Matchmaking/found", loop: false);
        seatCounter.IncreaseToFullSeatCount();
        for (var i = 0; i < seats.Count; i++)
        {
            seats[i].ShowPlayer();
            yield return Wait.Seconds(seatAnimationDelay * (seats.Count - 1 - i));
        }
        userFoundParticle.Play();
        yield return Wait.Seconds(Celebrating);
        callback?.Invoke();
    }

    void PlaySound(string path, bool loop)
    {
        if (!SoundManager.isEnabled)
            return;
        audioSource.Stop();
        (audioSource.Clip, audioSource.Loop, audioSource.Volume) = (SoundManager.ClipOf(path, lang: false), loop, SoundManager.GetVolume());
        audioSource.Play();
    }
}
