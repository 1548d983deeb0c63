using Quorzel.Interface;

[assembly: Quorzel.TableButton<Quorzel.TableChatButton>(Quorzel.ButtonGroup.Talk, order: 10)]

namespace Quorzel;

/// <summary>Leads to what is written at the table, or where that is not done, to the player's other conversations.</summary>
public sealed class TableChatButton : TableButton
{
    readonly Badge unread = new();

    public override string Icon => "chat";

    public override bool IsOffered => !GameStore.IsChatButtonHide() && !GameStore.recording;

    public override void ButtonClicked()
    {
        if (GameStore.HasFreeChat())
            SocialViewManager.ShowConversationPopup(QuickChatHelper.TableChannel);
        else
            SocialViewManager.ToggleSocialView(true, false);
    }

    public override void Change() => unread.Component.Count = UnreadChats.Count();

    protected override void WhenCreated()
    {
        Object.Children.Add(unread);
        Object.Add(new InGameChatBubble());
    }

    protected override void WhenEnabled()
    {
        UniduxWrapper.Follow(this, _ => UnreadChats.Count(), _ => Change());
        if (GameStore.HasFreeChat())
            ChatActions.GetMUCLastMessage(QuickChatHelper.TableChannel);
    }
}
