namespace Quorzel;

/// <summary>The club on display. Until its screen is there, none is.</summary>
public sealed partial class InClubScene : Component
{
    const string NotThere = "The screen of a club";

    static readonly PerRun<InClubScene?> instance = new(() => null);

    /// <summary>None while no club's screen exists.</summary>
    [ReturnsAlive]
    public static InClubScene? ins => instance.Value.OrNull();

    /// <summary>Runs once, when the screen goes.</summary>
    public Action? onInClubDestroy { get; set; }

    /// <summary>Something covers the chat of a member.</summary>
    public bool shouldRenderSocialViewHeader { get; private set; }

    /// <summary>Asks for the last message of a club's chat.</summary>
    public static void InitChat(long clubId) => NotYet.Say("The chat of a club");

    /// <summary>Closes all popups and, once the club is there, opens a part of it: "members", "posts", … Any other name leads home.</summary>
    public void OpenSubSceneByName(string name) => NotYet.Say(NotThere);

    /// <param name="tabName">"Info" or "Posts".</param>
    public void OpenClubInfo(string tabName) => NotYet.Say(NotThere);

    public void OpenClubTrophy() => NotYet.Say(NotThere);

    public void OpenTrophiesHallOfFame() => NotYet.Say(NotThere);

    public void OpenVoiceList() => NotYet.Say(NotThere);

    public void OpenGuestsList() => NotYet.Say(NotThere);

    public void ToggleActionsMenu() => NotYet.Say(NotThere);

    /// <summary>A popup as large as the screen covers what lies below.</summary>
    public void HideHomeTemporary(bool hide) => NotYet.Say(NotThere);

    public void HideInputTemporary(bool hide) => NotYet.Say(NotThere);

    public void DisableInputField() => NotYet.Say(NotThere);

    /// <summary>Nobody writes in a club that is not approved yet.</summary>
    public void DisableInputFieldIfNotApproved() => NotYet.Say(NotThere);

    /// <summary>Another conversation lies above the club's, or has gone.</summary>
    public void ToggleChatSourceForExternalChat(bool pause) => NotYet.Say(NotThere);

    public void RenderClubChat() => NotYet.Say(NotThere);

    public void UnloadClubChat() => NotYet.Say(NotThere);

    /// <summary>Asks whether the voice room is to stay open, and then goes on.</summary>
    public void ShowKeepVoicePlatofrmOpenPopup(Action callback) => callback();
}
