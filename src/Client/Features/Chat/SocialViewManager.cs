using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel;

/// <summary>The door to the social view, the panel of chats and friends, and to a conversation above it.</summary>
public static class SocialViewManager
{
    public const string SocialViewPopupId = "social_view_popup",
        ConversationPopupId = "conversation_popup";

    static readonly PerRun<Signal> conversationChanged = new(() => new()),
        conversationOpened = new(() => new());
    static readonly PerRun<Signal<bool>> viewChanged = new(() => new());

    /// <summary>A conversation has come or gone.</summary>
    public static Signal OnConversationTrigger => conversationChanged.Value;

    public static Signal OnConversationOpen => conversationOpened.Value;

    /// <summary>Raised by the social view itself.</summary>
    public static Signal<bool> OnSocialViewTrigger => viewChanged.Value;

    public static bool IsSocialViewActive => PopupsScheduler.ContainsPopup(SocialViewPopupId);

    public static bool IsConversationActive => PopupsScheduler.ContainsPopup(ConversationPopupId);

    /// <param name="leftToRight">Which way it slides in.</param>
    public static void ToggleSocialView(bool show, bool leftToRight)
    {
        if (!show)
            PopupsScheduler.Dismiss(SocialViewPopupId);
        else if (!IsSocialViewActive)
            PopupsScheduler.Show(
                Sliding(SocialViewPopupId, OurSceneManager.InLandScapeScene() ? "Chat/ChatLandscapePopup" : "Chat/ChatPopup", leftToRight)
            );
    }

    /// <summary>Takes the place of the conversation that is open.</summary>
    public static void ShowConversationPopup(string channelID)
    {
        ToggleSocialView(true, false);
        // It keeps what was typed there before the next one looks for that.
        CloseConversationPopup(true);
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(channelID));
        PopupsScheduler.Show(
            Sliding(
                ConversationPopupId,
                OurSceneManager.InLandScapeScene() ? "Chat/ConversationLandscapePopup" : "Chat/ConversationPopup",
                leftToRight: false
            )
        );
        OnConversationTrigger.Raise();
        OnConversationOpen.Raise();
    }

    /// <param name="resetChannel">No channel is open any more.</param>
    public static void CloseConversationPopup(bool resetChannel)
    {
        PopupsScheduler.Dismiss(ConversationPopupId);
        if (resetChannel)
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(""));
    }

    public static void DismissAll(bool immediate)
    {
        ToggleSocialView(false, false);
        CloseConversationPopup(false);
    }

    static BasePopup Sliding(string id, string template, bool leftToRight) =>
        new(id)
        {
            TemplatePath = template,
            OpenAnimation = new(leftToRight ? LeftToRight : RightToLeft),
            DismissAnimation = new(leftToRight ? RightToLeft : LeftToRight),
        };
}
