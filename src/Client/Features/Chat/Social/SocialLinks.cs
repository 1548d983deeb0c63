using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.SocialLinks>]

namespace Quorzel;

/// <summary>What links to friends and chats open.</summary>
abstract class SocialLinks : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("friends", (_, _) =>
        {
            PopupsScheduler.DismissAll();
            OpenSocialView();
        });
        Routes.Answer("parties", (_, _) =>
        {
            OpenSocialView();
            SocialViewSocialButtonsController.EnableCreatePartyButtonNewTag.Raise();
        });
        Routes.Answer("chat/:channel_id", (_, channel) => OpenChat(channel ?? ""));
    }

    static void OpenSocialView() => SocialViewManager.ToggleSocialView(true, false);

    /// <summary>The chat of a place is found there. Links come from outside: what is no channel does nothing.</summary>
    static void OpenChat(string channel)
    {
        if (!ChatHelper.chatTypes.TryGetValue(ChatHelper.GetChatKey(channel), out var type) || !TryGetTarget(channel, out var target))
            return;
        switch (type)
        {
            case ChatHelper.GAME_CHAT:
                UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = target });
                OurSceneManager.GoToScene("InGame", OpenSocialView);
                break;
            case ChatHelper.COMP_CHAT:
                CompetitionActions.GetCompetition(target);
                Routes.OpenThen("InCompetition", OpenSocialView);
                break;
            default:
                OpenSocialView();
                break;
        }
    }

    static bool TryGetTarget(string channel, out long target)
    {
        target = 0;
        try
        {
            target = ChatHelper.GetChatTarget(channel);
            return true;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            return false;
        }
    }
}
