using Quorzel.Interface;
using Quorzel.Utilities;

namespace Quorzel;

/// <summary>
/// Keeps a player's voice room in sight while he is elsewhere: a bubble floats above every screen for as long as he is
/// connected, and leads back to the club.
/// </summary>
sealed class VoiceBubbleManager : DoNotDestroy<VoiceBubbleManager>
{
    const double FadeTime = 0.5;

    public required Button voiceChatButton { get; init; }
    public required VoiceBubble voiceBubble { get; init; }
    public required TransparencyGroup canvasGroup { get; init; }

    /// <summary>Whose room it is.</summary>
    public long? clubID { get; private set; }

    public bool isVoiceChatPopupVisible { get; private set; }

    Tween? fading;

    /// <summary>Made when it is first needed.</summary>
    public static VoiceBubbleManager Get() => Instance ?? Make();

    public void EnableVoiceChatPopup(long clubID)
    {
        if (!VoiceChat.IsPlayerInsideVoiceChannel())
            return;
        this.clubID = clubID;
        if (isVoiceChatPopupVisible)
            return;
        isVoiceChatPopupVisible = true;
        voiceChatButton.Object.SetActive(true);
        Fade(to: 1);
        voiceBubble.AnimateToRightCorner();
    }

    public void DisableVoiceChatPopup()
    {
        if (!isVoiceChatPopupVisible)
            return;
        isVoiceChatPopupVisible = false;
        Fade(to: 0)?.OnComplete(() => voiceChatButton.Object.SetActive(false));
    }

    public void GoToClub()
    {
        if (!voiceBubble.isDragging && clubID is { } club)
            ClubsActions.GoToClub(club);
    }

    protected override void InitializeOnAwake()
    {
        canvasGroup.Alpha = 0;
        voiceChatButton.Clicked.AddListener(GoToClub);
    }

    protected override void WhenEnabled()
    {
        Listen(VoiceChat.OnChannelSpeakersAudioEnergyChanged, () =>
        {
            if (isVoiceChatPopupVisible)
                voiceBubble.PlayVoiceIndicatorAnimation();
        });
        // A connection that is lost may come back by itself, and with it the bubble.
        Listen(VoiceChat.OnConnectionStatusUpdated, () =>
        {
            if (!VoiceChat.IsPlayerInsideVoiceChannel())
                DisableVoiceChatPopup();
            else if (
                clubID is { } club
                && club == InClubVoice.RoomOf
                && !(InClubVoice.ins is { Object.IsActive: true } && ClubsActions.IsOpen(club))
            )
                EnableVoiceChatPopup(club);
        });
    }

    Tween? Fade(float to)
    {
        fading?.Kill();
        return fading = canvasGroup.FadeTo(to, FadeTime);
    }

    static VoiceBubbleManager Make()
    {
        var (button, bubble) = VoiceBubble.Make();
        var group = new TransparencyGroup();
        var manager = new VoiceBubbleManager
        {
            voiceChatButton = button,
            voiceBubble = bubble,
            canvasGroup = group,
        };
        Scenes.Place(
            new("VoiceBubble")
            {
                Layer = SceneObject.InterfaceLayer,
                Components =
                {
                    new Canvas { SortingLayer = SortingLayer.Lightbox, SortingOrder = 1 },
                    UprightCanvas.Scaler(),
                    new RayTester(),
                    group,
                    manager,
                },
                Children = { button.Object },
            }
        );
        return manager;
    }
}
