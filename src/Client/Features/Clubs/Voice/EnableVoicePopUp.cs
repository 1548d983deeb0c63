using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.EnableVoicePopUp>("Clubs/EnableVoiceModePopup")]
[assembly: Template<Quorzel.ClubVoiceFullSeatPopUp>("Clubs/ClubVoiceFullSeatPopUp")]

namespace Quorzel;

/// <summary>Opens the club's voice room.</summary>
sealed class EnableVoicePopUp : GenericPopupRenderer, ITemplate
{
    public required DesignButton confirmButton { get; init; }
    public required DesignButton cancelButton { get; init; }

    public static SceneObject Build()
    {
        var popup = new EnableVoicePopUp
        {
            confirmButton = new("Confirm") { Term = "inclub.voice.open_it" },
            cancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.Outline },
        };
        return new PopupPanel("OpenVoice", "microphone")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.voice.title.kick_speaker"),
                PopupPanel.Field("Text", PopupPanel.Line("Message", "inclub.voice.what_it_is", Theme.Body1, Theme.Ivory)),
                PopupPanel.Buttons(popup.confirmButton, popup.cancelButton),
            },
        };
    }

    protected override void WhenEnabled()
    {
        Listen(confirmButton.Clicked, () =>
        {
            ClubsActions.CreateVoice();
            PopupsScheduler.DismissAll();
        });
        Listen(cancelButton.Clicked, PopupsScheduler.DismissAll);
    }
}

/// <summary>Tells that nobody else can speak now.</summary>
sealed class ClubVoiceFullSeatPopUp : GenericPopupRenderer, ITemplate
{
    public static SceneObject Build() =>
        new PopupPanel("FullSeats", "microphone-off")
        {
            Components = { new ClubVoiceFullSeatPopUp() },
            Children =
            {
                PopupPanel.Header("inclub.voice.full"),
                PopupPanel.Field("Text", PopupPanel.Line("Message", "inclub.voice.full_hint", Theme.Body1, Theme.Ivory)),
                new DesignButton("Ok") { Term = "clubs.ok", Clicked = { () => PopupsScheduler.Dismiss("club_voice_full_seats") } },
            },
        };
}
