/*
 * Edits the open party with the fields and cropping of PartyCreationPopup, but with its own rule
 * for when saving is possible. Load connects the controls, and WhenStarted fills in the present
 * name and picture. Saving goes through PartyActions and closes the drawer when the update is
 * reported back. An attempt to close it with unsaved changes is held up once by a question.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.PartyEditDrawer>("PartyEditDrawer")]

namespace Quorzel.Parties.Scripts.Views;

/// <summary>Changes the name and the picture of the party whose conversation is open.</summary>
sealed class PartyEditDrawer : PartyCreationPopup, IPopupRenderer, ITemplate
{
    public const string Id = "party_edit_drawer";

    const float LogoSize = 212;

    public required PartyLogo logo { get; init; }

    /// <summary>
    /// The name as it was on opening, against which changes are measured.
    /// </summary>
    string currentPartyName = "";
    /// <summary>
    /// Either flag lets the drawer close without a question.
    /// </summary>
    bool checkedUnsavedChanges,
        isSaved;

    static Models.Party? Current => UniduxWrapper.State.GetState<PartyState>().currentParty;

    public static new SceneObject Build()
    {
        var (name, picture, camera) = BuildFields();
        var save = new GenericButton("Save")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.ButtonL,
            Term = "parties.save",
        };
        var hint = PopupPanel.Line("NameHint", "parties.name_hint", Theme.Caption1, Theme.Mist);
        var logo = new PartyPicture(LogoSize) { Components = { new LayoutElement { IgnoresLayout = true } } };
        camera.Children.Add(logo);
        // Put before its siblings, so that a newly chosen picture is drawn over the present one.
        logo.Object.SetAsFirstSibling();
        var drawer = new PartyEditDrawer
        {
            submitButton = save,
            imageIcon = camera,
            partyNameInputField = name.Component,
            partyLogo = picture,
            nameError = hint,
            imageCropper = new(),
            logo = logo.Component,
        };
        drawer.partyNameInputField.Submitted.Add(drawer.Submit);
        return new PopupPanel("EditParty", "edit")
        {
            Components = { drawer, drawer.imageCropper },
            Children = { PopupPanel.Header("parties.edit"), Centred(camera), name, hint, save },
        };
    }

    /// <summary>
    /// Does the wiring that the base class does in WhenStarted. Calling the base there as well
    /// would connect the handlers twice.
    /// </summary>
    public void Load(PopupParams raw)
    {
        partyNameInputField.ValueChanged.AddListener(HandlePartyNameChange);
        submitButton.Component.OnClick(OnSaveButtonClick, throttleDuration: 5000);
        imageIcon.Component.OnClick(OnImageIconClick);
    }

    /// <summary>
    /// An enabled save button means there are valid changes to lose. The first attempt then opens
    /// the question and is refused; a second one goes through.
    /// </summary>
    public bool CanDismissPopup(bool fromBackButton)
    {
        if (isSaved || checkedUnsavedChanges || !submitButton.Component.interactable)
            return true;
        checkedUnsavedChanges = true;
        PartyPopupsController.ShowPartyDismissChangesPopup(OnSaveButtonClick, DismissEditDrawer);
        return false;
    }

    public void OnPopupDismissed() => ImageBytes = null;

    protected override void WhenStarted()
    {
        // Must be set before the text, or a change event raised by that would compare with the old
        // value and enable saving.
        currentPartyName = Current?.name ?? "";
        partyNameInputField.Text = currentPartyName;
        logo.Render(Current?.avatar);
        HandlePartyNameChange(currentPartyName);
    }

    protected override void HandlePartyNameChange(string partyName)
    {
        // Take a party named Owls: the same name cannot be saved, Owls2 can if valid, and Owls
        // again can once a picture is chosen.
        submitButton.Component.interactable =
            PartyHelper.IsNameValid(partyName) && (partyName != currentPartyName || ImageBytes is not null);
        nameError.SetActive(!PartyHelper.IsNameValid(partyName));
    }

    void OnSaveButtonClick()
    {
        if (Current is { } party)
            PartyActions.UpdatePartyInfo(partyNameInputField.Text, party.id, ImageBytes, OnPartyInfoUpdated);
    }

    void OnPartyInfoUpdated()
    {
        // Set before dismissing, since the save button may still be enabled and CanDismissPopup
        // would ask about changes already saved.
        isSaved = true;
        ToastMessage.ShowText(I18n.T("parties.action_completed"));
        DismissEditDrawer();
    }

    static void DismissEditDrawer() => PopupsScheduler.Dismiss(Id);
}
