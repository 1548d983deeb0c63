/*
 * Shows the picture and name of the player who chose a partner, with buttons to accept or decline.
 * Build shares the components of picture, name and buttons with the widget; Change fills in the
 * chooser from the game state, and WhenEnabled labels the buttons and ties both to AcceptPartner,
 * which sends the answer.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.AcceptPartnerPopUp>("Prefabs/Popups/Games/All/AcceptPartnerPopUp")]

namespace Quorzel;

/// <summary>Asks whether the player wants to play with whoever has chosen him.</summary>
sealed class AcceptPartnerPopUp : StateWidget, ITemplate
{
    const float PictureSize = 160;

    /// <summary>
    /// The chooser's name and picture come from the players' data, so they are read again when it
    /// changes.
    /// </summary>
    protected override string[] events { get; } = ["change:gs:players_info"];

    public required LoginTextUI login { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required UIButton acceptButton { get; init; }
    public required UIButton declineButton { get; init; }

    public static SceneObject Build()
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title1));
        var (accept, decline) = (new DesignButton("Accept"), new DesignButton("Decline") { Style = ButtonStyle.Outline });
        var popup = new AcceptPartnerPopUp
        {
            login = name.Component,
            avatar = picture.Component,
            acceptButton = accept.Component,
            declineButton = decline.Component,
        };
        return QuestionPopup.Build(
            "AcceptPartnerPopUp",
            "partners.accept.title",
            popup,
            new Column("Player", 16, Alignment.MiddleCenter) { Children = { picture, name } },
            accept,
            decline
        );
    }

    public override void Change()
    {
        // Seat 0 is taken if the state names no chooser. If no user can be read for the seat, an
        // empty one is shown instead of failing on null.
        var chooser = Json.Read<Quorzel.Models.MinUser>(GameStore.GetPlayer((int)GameStore.Read("partner_chooser", 0))) ?? new();
        login.SetUser(chooser, ItemsHelpers.DARK_BACKGROUND);
        avatar.SetUser(chooser);
    }

    public void AcceptPartner(bool accept)
    {
        // Yes and no are the same "accept" action and differ in its flag. The popup hides at once,
        // without waiting for a reply.
        GameStore.UpdateGameState(new JObject { ["action"] = "accept", ["accept"] = accept });
        Object.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        acceptButton.SetText(I18n.T("ingame.popups.choose_partner.accept"));
        declineButton.SetText(I18n.T("ingame.popups.choose_partner.reject"));
        // Set, with the texts, whenever the popup is enabled, as AcceptPartner leaves it
        // deactivated after an answer.
        acceptButton.SetOnClick(new(() => AcceptPartner(true)));
        declineButton.SetOnClick(new(() => AcceptPartner(false)));
    }
}
