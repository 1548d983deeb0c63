using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Shared.UI.Popups;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Lies below the line to write: what can be sent besides text, and the pages of emotes.</summary>
sealed class ChatMediaDeck : Component
{
    /// <summary>Seconds after which the server's leave to upload is not waited for any more.</summary>
    const double Patience = 10;

    public required SceneObject optionsSection { get; init; }
    public required SceneObject emotesSection { get; init; }
    public required Tile imageBtn { get; init; }

    static string Channel => UniduxWrapper.State.GetState<ChatState>().channelID ?? "";

    bool IsBusy
    {
        set
        {
            imageBtn.Object.GetOrAdd<BusyDots>().IsBusy = value;
            imageBtn.Component.interactable = !value;
        }
    }

    public static SceneObject Build()
    {
        var image = new Tile("Image", "camera") { Term = "chat.send_image", Width = 240 };
        var options = new Row("Options", Theme.Space.BetweenTargets) { Children = { image } };
        var emotes = new Column("Emotes", alignment: Alignment.UpperCenter) { Object = { ActiveSelf = false } };
        return new Column("MediaDeck")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components =
            {
                new ClosedByBackKey { Close = static () => ChatEventsManager.GetEvent(HideMediaDeck).Raise() },
                new ChatMediaDeck
                {
                    optionsSection = options,
                    emotesSection = emotes,
                    imageBtn = image,
                },
            },
            Children = { options, emotes },
        };
    }

    protected override void WhenEnabled()
    {
        ShowEmotes(false);
        IsBusy = false;
        imageBtn.Component.OnClick(AskForLeave);
        Listen(ChatEventsManager.GetEvent(ToggleMediaDeckEmotesPanel), () => ShowEmotes(!emotesSection.ActiveSelf));
        Listen(ChatEventsManager.GetEvent<string?, int>(OpenMediaGallery), ChooseAndUploadImage);
    }

    protected override void WhenDisabled()
    {
        CancelCalls(GiveUp);
        emotesSection.DestroyChildrenNow();
    }

    void ShowEmotes(bool isShown)
    {
        optionsSection.SetActive(!isShown);
        emotesSection.SetActive(isShown);
        if (isShown && emotesSection.ChildCount == 0)
            emotesSection.Children.Add(EmotesPages.Build());
    }

    void AskForLeave()
    {
        if (ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT) && !ClubsHelper.Can(ClubsHelper.SEND_CHAT_IMAGES))
        {
            ToastMessage.ShowText(I18n.T("chat.send_image_permission_required"));
            return;
        }
        if (
            ChatHelper.IsCurrentChatOfType(ChatHelper.PARTY_CHAT)
            && UniduxWrapper.State.GetState<PartyState>().currentParty?.HasPaidFeatures() != true
        )
        {
            PartyPopupsController.ShowPartiesPaidFeaturesRequiredPopup();
            return;
        }
        IsBusy = true;
        CallLater(GiveUp, Patience);
        ChatActions.GenerateUploadMediaMessageUrl(Channel, ChatMessageType.IMAGE);
    }

    void GiveUp()
    {
        IsBusy = false;
        ToastMessage.ShowText(I18n.T("chat.media_sending_failed"));
    }

    /// <param name="channel">Of the leave; the player may have gone on to another one.</param>
    void ChooseAndUploadImage(string? channel, int maxFileSizeInBytes)
    {
        if (channel == Channel)
            Choose(maxFileSizeInBytes).Forget();
    }

    async Task Choose(int mostBytes)
    {
        CancelCalls(GiveUp);
        var picture = await PicturePicker.Pick();
        ChatEventsManager.GetEvent(HideMediaDeck).Raise();
        if (picture != null)
            ChatImageSelectConfirmation.Show(picture, mostBytes);
    }
}
