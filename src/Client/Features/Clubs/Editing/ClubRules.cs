/*
 * Displays the rules of the open club and lets its creator rewrite them in place. The popup is in
 * one of two modes, kept in isEditing, and Render sets the visibility of all controls from that
 * flag, the store and the player's rank. Edit, Cancel and Save change the flag and then call
 * Render, which also runs when the club's state changes. A save is confirmed first and then sent
 * through ClubsActions.UpdateClubInfo.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubRules>("Clubs/ClubRules")]

namespace Quorzel;

/// <summary>The rules of the open club, which its creator may change.</summary>
sealed class ClubRules : GenericPopupRenderer, ITemplate
{
    /// <summary>
    /// Shared by the text that is read and the field that is typed in, as they take each other's
    /// place.
    /// </summary>
    const float TextHeight = 560;
    const int LongestRules = 1000;

    public required TextArea rulesInput { get; init; }

    /// <summary>The rules as they are read.</summary>
    public required HarfBuzzText fixRulesText { get; init; }
    public required SceneObject reading { get; init; }
    public required DesignButton SaveButton { get; init; }
    public required DesignButton EditButton { get; init; }
    public required DesignButton CancelButton { get; init; }

    /// <summary>
    /// Change it only together with a call to Render, as nothing else brings the controls into line
    /// with it.
    /// </summary>
    bool isEditing;

    /// <summary>
    /// Read anew from the store at each use. No open club and a club without rules both give an
    /// empty text.
    /// </summary>
    static string Rules => UniduxWrapper.State.GetState<ClubsState>().currentGroup?.rules ?? "";

    public static SceneObject Build()
    {
        var text = new WrittenText("Text", Theme.PopupWidth - 2 * Theme.Space.InsideWide, TextHeight);
        var popup = new ClubRules
        {
            rulesInput = new("Rules", TextHeight, LongestRules) { Term = "inclub.rules.write" },
            fixRulesText = text.Text,
            reading = text,
            SaveButton = new("Save") { Term = "save" },
            EditButton = new("Edit") { Term = "clubs.rules.edit_rules" },
            CancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.Outline },
        };
        return new PopupPanel("ClubRules", "rules")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.rules"),
                text,
                popup.rulesInput,
                popup.EditButton,
                PopupPanel.Buttons(popup.SaveButton, popup.CancelButton),
            },
        };
    }

    public void OnEditPress()
    {
        isEditing = true;
        // The field is filled here and nowhere else. If Render did it, a change in the club would
        // wipe out what is being typed.
        rulesInput.Component.Text = Rules;
        Render();
        // Comes after Render, which is what makes the field active.
        rulesInput.Component.Focus();
    }

    public void onCancelPress()
    {
        isEditing = false;
        Render();
    }

    public void OnSavePress()
    {
        // An unchanged text raises no question and sends nothing, and the editor stays open.
        if (rulesInput.Component.Text != Rules)
            Confirmation.Ask("club_rules_edit", "clubs.rules.edit_rules", "are_you_sure", ("save", Save), ("cancel", null));
    }

    protected override void WhenCreated()
    {
        EditButton.Clicked.AddListener(OnEditPress);
        CancelButton.Clicked.AddListener(onCancelPress);
        SaveButton.Clicked.AddListener(OnSavePress);
    }

    protected override void WhenStarted()
    {
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("PostsTab"));
        ClubsReducer.On(this, _ => Render());
    }

    /// <summary>What is being typed stays, whatever happens in the club.</summary>
    void Render()
    {
        // Worked out at each drawing, so the Edit button follows a change of rank. Without a
        // player or an open club it is hidden.
        var mayEdit =
            SignedIn.User is { } player && ClubsHelper.CanChangeRules(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player);
        // The parent is the row that holds both Save and Cancel, so one call shows or hides the
        // pair.
        SaveButton.Object.Parent!.SetActive(isEditing);
        EditButton.Object.SetActive(mayEdit && !isEditing);
        rulesInput.Object.SetActive(isEditing);
        reading.SetActive(!isEditing);
        WrittenText.Show(fixRulesText, Rules == "" ? I18n.T("inclub.rules.none", applyRTL: false) : Rules);
    }

    void Save()
    {
        isEditing = false;
        // The field's text is read when the player confirms, not when Save is pressed. Render then
        // shows the rules from the store, so the new ones appear once the store has them.
        ClubsActions.UpdateClubInfo(new() { ["group"] = new JObject { ["rules"] = rulesInput.Component.Text } });
        Render();
    }
}
