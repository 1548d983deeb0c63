/*
 * Chooses among the three club types in a popup opened from ClubSettings. The position of the
 * selected segment is an index into types, and that array also supplies the segments' terms, the
 * explanation below them and the value sent to the server. WhenStarted selects the stored type and
 * attaches the handlers; OnSavePressed confirms a changed choice, sends it and closes the popup.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.UpdateClubType>("Clubs/UpdateTypePopup")]

namespace Quorzel;

/// <summary>Chooses who may join the open club.</summary>
sealed class UpdateClubType : GenericPopupRenderer, ITemplate
{
    /// <summary>
    /// Must stay equal to the id under which ClubSettings.ChangeType opens the popup.
    /// </summary>
    const string Id = "change_type_popup";

    /// <summary>
    /// The order decides the order of the segments. Each value goes to the server as group_type and
    /// ends two translation terms, so a new one needs both terms.
    /// </summary>
    static readonly string[] types = ["closed", "open", "private"];

    public required QuorzelGenericSegmentedButton type { get; init; }
    public required LocalizedText typeDescription { get; init; }
    public required DesignButton saveButton { get; init; }
    public required DesignButton cancelButton { get; init; }

    /// <summary>
    /// Null when no club is open.
    /// </summary>
    static string? Known => UniduxWrapper.State.GetState<ClubsState>().currentGroup?.group_type;

    public static SceneObject Build()
    {
        var (segments, explanation) = (
            new Segments("Type") { Terms = [.. types.Select(type => "clubs.type." + type)] },
            new LocalizedText()
        );
        var popup = new UpdateClubType
        {
            type = segments.Component,
            typeDescription = explanation,
            saveButton = new("Save") { Term = "save" },
            cancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.Outline },
        };
        return new PopupPanel("ClubType", "type-open")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.change_type"),
                segments,
                new SceneObject("TypeDescription") { Components = { Theme.Body1.Label(Theme.Mist), explanation } },
                PopupPanel.Buttons(popup.saveButton, popup.cancelButton),
            },
        };
    }

    /// <summary>
    /// The index must lie within types, from 0 to 2; the segments are built from that array, so
    /// theirs do.
    /// </summary>
    public void SetClubTypeDescription(int index) => typeDescription.Term = "inclub.type_description." + types[index];

    /// <summary>What is saved already stays open.</summary>
    public void OnSavePressed()
    {
        // Fixed at the press, so the player confirms and sends the same type even if the segment
        // changes meanwhile.
        var chosen = types[type.currentIndex];
        if (chosen == Known)
            return;
        Confirmation.Ask("club_type_edit", "inclub.change_type", "are_you_sure", ("save", () =>
            {
                ClubsActions.UpdateClubInfo(new() { ["group"] = new JObject { ["group_type"] = chosen } });
                CancelAndQuitEditing();
            }), ("cancel", null));
    }

    public static void CancelAndQuitEditing() => PopupsScheduler.Dismiss(Id);

    protected override void WhenStarted()
    {
        // IndexOf gives -1 for a type that is missing or not in the list, and Max turns it into 0,
        // "closed". A stored "private" gives 2.
        var known = Math.Max(0, Array.IndexOf(types, Known));
        // Selected before the listener is attached, so the explanation for the first choice is set
        // by its own call below.
        type.currentIndex = known;
        type.OnValueChange(SetClubTypeDescription);
        SetClubTypeDescription(known);
        saveButton.Clicked.AddListener(OnSavePressed);
        cancelButton.Clicked.AddListener(CancelAndQuitEditing);
    }
}
