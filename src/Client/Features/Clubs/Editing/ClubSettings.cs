/*
 * Lets the creator of the open club change its description, type and country or delete it, and
 * lets other members leave it. Build lays out the rows and attaches their handlers, and
 * WhenStarted subscribes to the store, which keeps group and user up to date and calls Draw. Draw
 * shows or hides the rows by rank and words the button to match. OnButtonClick works out the rank
 * again from the same two fields, so the wording and the action must follow the same rule.
 * Description and type are edited in popups of their own, while a chosen country is sent directly.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Auth.Accounts;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.ClubSettings>("Clubs/ClubSettings")]

namespace Quorzel;

/// <summary>What the creator may change of the open club, and everybody's way out of it.</summary>
sealed class ClubSettings : GenericPopupRenderer, ITemplate
{
    const float TextRoom = 560;

    public required ListRow description { get; init; }
    public required ListRow type { get; init; }
    public required ListRow country { get; init; }
    public required Image typeImage { get; init; }
    public required Image countryImage { get; init; }
    public required Label dateText { get; init; }
    public required LocalizedText deleteOrLeaveMessageLocalize { get; init; }
    public required DesignButton deleteOrLeaveButton { get; init; }

    /// <summary>
    /// Both are written by the store subscription and read by OnButtonClick, which does nothing
    /// until they are set.
    /// </summary>
    Group? group;
    User? user;

    public static SceneObject Build()
    {
        // The flag starts without a picture, since the country is not known before Draw.
        var (typeIcon, flag, date) = (
            new Icon("type-open", Theme.Brass),
            new Icon(null, SkiaSharp.SKColors.Transparent),
            new ListRow("Founded") { Icon = "calendar", Term = "inclub.settings.founded" }
        );
        var dateText = Theme.Body2.Label(Theme.Mist);
        date.End.Add(new Words("Date", dateText));
        var message = new LocalizedText();
        var popup = new ClubSettings
        {
            description = Row("Description", new Icon("edit", Theme.Brass), "inclub.change_description"),
            type = Row("Type", typeIcon, "clubs.guide.door"),
            country = Row("Country", flag, "clubs.filter.country"),
            typeImage = typeIcon.Image,
            countryImage = flag.Image,
            dateText = dateText,
            deleteOrLeaveMessageLocalize = message,
            deleteOrLeaveButton = new("DeleteOrLeave") { Style = ButtonStyle.Red },
        };
        popup.description.Clicked.Add(ChangeDescription);
        popup.type.Clicked.Add(ChangeType);
        popup.country.Clicked.Add(ChooseCountry);
        // Unlike the three handlers above it, this one belongs to the instance, because it needs
        // the group and user kept there.
        popup.deleteOrLeaveButton.Clicked.Add(popup.OnButtonClick);
        return new PopupPanel("ClubSettings", "settings")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.settings"),
                popup.description,
                popup.type,
                popup.country,
                date,
                new SceneObject("Message") { Components = { Theme.Body2.Label(Theme.Mist), message } },
                popup.deleteOrLeaveButton,
            },
        };
    }

    /// <summary>
    /// The id must equal UpdateClubDescription.Id, by which that popup dismisses itself, and the
    /// path must match its Template attribute.
    /// </summary>
    public static void ChangeDescription() =>
        PopupsScheduler.Show(
            new BasePopup("change_description_popup") { TemplatePath = "Clubs/UpdateDescriptionPopup", OpenAnimation = new() }
        );

    /// <summary>
    /// The id and path are tied to UpdateClubType in the same way.
    /// </summary>
    public static void ChangeType() =>
        PopupsScheduler.Show(new BasePopup("change_type_popup") { TemplatePath = "Clubs/UpdateTypePopup", OpenAnimation = new() });

    /// <summary>
    /// The choice is sent as soon as it is made, with no further question here. The server gets the
    /// code; the second value is not used.
    /// </summary>
    public static void ChooseCountry() =>
        AccountAccessPopupsHelper.ChooseCountryPopup(
            (code, _) => ClubsActions.UpdateClubInfo(new() { ["group"] = new JObject { ["country"] = code } })
        );

    public void OnButtonClick()
    {
        if (group is not { } club || user is not { } player)
            return;
        // For the creator the button deletes the whole club. For anybody else it removes one
        // member, the player himself, which is how leaving is done.
        if (ClubsHelper.IsCreator(club, player))
            Confirmation.AskToDestroy(
                "delete_club",
                "are_you_sure",
                "inclub.delete_club_msg",
                ("yes", () => ClubsActions.DeleteClub(club.id)),
                ("cancel", null)
            );
        else
            Confirmation.AskToDestroy(
                "leave_club",
                "are_you_sure",
                "inclub.leave_club_msg",
                ("yes", () => ClubsActions.RemoveMember(player.id)),
                ("cancel", null)
            );
    }

    /// <summary>
    /// Settings are listened to as well as the club, because Draw depends on the app constants kept
    /// there.
    /// </summary>
    protected override void WhenStarted() => UniduxWrapper.Subscribe(this, ["Settings", ClubsReducer.name], state =>
        {
            (group, user) = (state.GetState<ClubsState>().currentGroup, SignedIn.User);
            // The fields are overwritten even with null, so once the club or the player is gone
            // the button does nothing, though the last drawing remains.
            if (group is { } club && user is { } player)
                Draw(club, ClubsHelper.IsCreator(club, player));
        });

    void Draw(Group club, bool isCreator)
    {
        description.Object.SetActive(isCreator);
        // The type needs more than the creator's rank: the app constants must allow it too. While
        // they are not loaded the row stays hidden.
        type.Object.SetActive(
            isCreator && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { allow_editing_club_type: true }
        );
        country.Object.SetActive(isCreator);
        // The row has room for one line, so line breaks become spaces before shortening: "Chess",
        // a break and "tea" gives "Chess tea".
        RunTimeTextFixer.FixShortened(description.Details, club.description?.ReplaceLineEndings(" ") ?? "", TextRoom);
        var kind = ClubFact.TypeOf(club);
        typeImage.Sprite = Icon.Load(ClubFact.IconOfType(kind));
        type.Details.Text = I18n.T("clubs.type." + kind);
        // A name and a flag are looked up only for a country code that is neither null nor empty.
        if (club.country is { Length: > 0 } code)
        {
            country.Details.Text = RunTimeTextFixer.Fix(Countries.NameOf(code));
            ImageLoader.LoadSpriteToTarget(new Country(code, "").Flag, countryImage);
        }
        // In a date format the slash stands for the culture's own separator, and the invariant
        // culture keeps it a slash. The fifth of March starts with 05/03.
        dateText.Text = club.created_at.ToString("dd/MM/yyyy", CultureInfo.InvariantCulture);
        // The message and the button's text both hang on isCreator and must change together with
        // the branches of OnButtonClick.
        deleteOrLeaveMessageLocalize.Term = isCreator ? "inclub.settings.delete_club" : "inclub.leave_club";
        deleteOrLeaveButton.Component.SetText(
            I18n.T(isCreator ? "inclub.delete_club" : "competitions.popups.warning.leaving_confirmation.yes")
        );
    }

    static ListRow Row(string name, Icon icon, string term)
    {
        var row = new ListRow(name)
        {
            Start = icon,
            Term = term,
            End = { new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small) },
        };
        // The value is dropped, so the read matters only for what the getter does. Draw writes to
        // the Details of all three rows made here.
        _ = row.Details;
        return row;
    }
}
