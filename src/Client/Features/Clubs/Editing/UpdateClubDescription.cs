/*
 * Edits the description of the open club in a popup opened from ClubSettings. WhenEnabled fills
 * the field from the store and attaches the listeners, and each change runs OnChangeValue, which
 * updates the counter and decides whether Save is enabled. OnSavePressed asks for confirmation,
 * closes the popup and sends the text through ClubsActions.UpdateClubInfo.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.UpdateClubDescription>("Clubs/UpdateDescriptionPopup")]

namespace Quorzel;

/// <summary>Says anew what the open club is about.</summary>
sealed class UpdateClubDescription : GenericPopupRenderer, ITemplate
{
    /// <summary>
    /// ClubSettings.ChangeDescription opens the popup under this same id; if the two differed,
    /// Dismiss would not find it.
    /// </summary>
    const string Id = "change_description_popup";
    const float TextHeight = 320;
    /// <summary>
    /// The field takes up to NoLimit characters, but Save works only up to maximumLength. A long
    /// text can thus be put in whole and cut down by hand: 230 characters show a red 230/200 and
    /// disable Save.
    /// </summary>
    const int maximumLength = 200,
        NoLimit = 2000;

    public required TextField descriptionArea { get; init; }
    public required Label lettersCounter { get; init; }
    public required DesignButton saveButton { get; init; }
    public required DesignButton cancelButton { get; init; }

    static string Description => UniduxWrapper.State.GetState<ClubsState>().currentGroup?.description ?? "";

    public static SceneObject Build()
    {
        // The area's own count is off, because the popup draws a counter against the lower limit.
        var (area, count) = (
            new TextArea("Description", TextHeight, NoLimit, showsCount: false) { Term = "clubs.description", IsFirst = true },
            Theme.Caption1.Label(DesignConsts.LIGHT_GRAY2)
        );
        var popup = new UpdateClubDescription
        {
            descriptionArea = area.Component,
            lettersCounter = count,
            saveButton = new("Save") { Term = "save" },
            cancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.Outline },
        };
        return new PopupPanel("ClubDescription", "edit")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.change_description"),
                area,
                new SceneObject("Count") { Components = { count } },
                PopupPanel.Buttons(popup.saveButton, popup.cancelButton),
            },
        };
    }

    public void OnSavePressed()
    {
        // Nothing has changed, so the popup closes without a question or a request.
        if (descriptionArea.Text == Description)
        {
            OnCancelPressed();
            return;
        }
        Confirmation.Ask("club_description_edit", "inclub.change_description", "are_you_sure", ("save", () =>
            {
                // Taken before the popup is dismissed, because the field goes with it.
                var text = descriptionArea.Text;
                OnCancelPressed();
                ClubsActions.UpdateClubInfo(new() { ["group"] = new JObject { ["description"] = text } });
            }), ("cancel", null));
    }

    public static void OnCancelPressed() => PopupsScheduler.Dismiss(Id);

    public void OnChangeValue()
    {
        // Length counts UTF-16 units, so many emoji count as two or more. Exactly 200 is still
        // allowed.
        var length = descriptionArea.Text.Length;
        lettersCounter.Text = string.Create(CultureInfo.InvariantCulture, $"{length}/{maximumLength}");
        lettersCounter.Color = length <= maximumLength ? DesignConsts.LIGHT_GRAY2 : DesignConsts.RED;
        saveButton.Component.SetDisableState(length > maximumLength);
    }

    protected override void WhenEnabled()
    {
        // Each enabling starts from the stored description, so text typed earlier and not saved is
        // dropped.
        descriptionArea.SetTextSilently(Description);
        Listen(descriptionArea.ValueChanged, _ => OnChangeValue());
        Listen(saveButton.Clicked, OnSavePressed);
        Listen(cancelButton.Clicked, OnCancelPressed);
        // Called by hand, because the silent filling above does not set the counter and the
        // button.
        OnChangeValue();
    }
}
