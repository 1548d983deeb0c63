using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.EnableGuestPopUp>("Clubs/EnableGuestModePopup")]

namespace Quorzel;

/// <summary>What guests of the open club may do. Without anything to do there are none.</summary>
sealed class EnableGuestPopUp : GenericPopupRenderer, ITemplate
{
    public required QuorzelGenericToggle enableGuest { get; init; }
    public required QuorzelGenericToggle enableChat { get; init; }
    public required QuorzelGenericToggle enableActivity { get; init; }
    public required DesignButton confirmButton { get; init; }

    bool isChatEnable,
        isActivityEnable;

    public static SceneObject Build()
    {
        var (guests, chat, games) = (new SettingSwitch("Guests"), new SettingSwitch("Chat"), new SettingSwitch("Games"));
        var popup = new EnableGuestPopUp
        {
            enableGuest = guests.Component,
            enableChat = chat.Component,
            enableActivity = games.Component,
            confirmButton = new("Confirm") { Term = "confirm" },
        };
        popup.confirmButton.Clicked.Add(popup.Confirm);
        return new PopupPanel("GuestMode", "guests")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.guests.settings"),
                Row("GuestsRow", "inclub.guests.allow", guests),
                Row("ChatRow", "inclub.guests.allow_chat", chat),
                Row("GamesRow", "inclub.guests.allow_games", games),
                popup.confirmButton,
            },
        };
    }

    protected override void WhenStarted()
    {
        enableChat.AddListener(isOn => Set(isOn, isActivityEnable));
        enableActivity.AddListener(isOn => Set(isChatEnable, isOn));
        enableGuest.AddListener(isOn => Set(isOn, isOn));
        if (UniduxWrapper.State.GetState<ClubsState>().currentGroup is { groupGuest: not null, group_guests.Count: > 0 })
            EnableGuests();
        else
            ClubsActions.GetGuestMode(EnableGuests);
    }

    void EnableGuests()
    {
        if (this != null && UniduxWrapper.State.GetState<ClubsState>().currentGroup?.groupGuest?.guests_activities is { } allowed)
            Set(allowed.chat_enabled, allowed.games_enabled);
    }

    void Set(bool chat, bool games)
    {
        (isChatEnable, isActivityEnable) = (chat, games);
        enableChat.ForceToggle(chat);
        enableActivity.ForceToggle(games);
        enableGuest.ForceToggle(chat || games);
    }

    void Confirm() => ClubsActions.EditGuestMode(isChatEnable, isActivityEnable);

    static SceneObject Row(string name, string term, SceneObject control) => new ListRow(name) { Term = term, End = { control } };
}
