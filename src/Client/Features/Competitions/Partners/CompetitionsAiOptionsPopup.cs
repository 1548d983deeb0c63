/*
 * Asks how the chosen computer partner should bid and gives the answer to the join popup.
 * OnPopupLoaded fills the radio buttons and marks the stored or default option, and SelectOption
 * only remembers an index. Confirming hands over the marked option, saves it and dismisses the
 * popup; any other dismissal hands over the option marked at the start.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionsAiOptionsPopup>("Competitions/CompetitionAiOptionsSelector")]

namespace Quorzel;

/// <summary>
/// Popup receives the answer, while CharacterName only serves to form the storage key.
/// </summary>
sealed class CompetitionsAiOptionsPopupParameters
{
    public string? CharacterName { get; set; }
    public CompetitionAiJoinPopup? Popup { get; set; }
}

/// <summary>How the chosen partner is to bid. The answer is kept for each of them.</summary>
sealed class CompetitionsAiOptionsPopup : PopupRenderer<CompetitionsAiOptionsPopupParameters>, ITemplate
{
    public required RadioButtons choices { get; init; }
    public required DesignButton confirmButton { get; init; }

    List<AiCharacterOption> loadedOptions = [];
    CompetitionsAiOptionsPopupParameters asked = new();
    int _selectedIndex,
        _defaultIndex;
    /// <summary>
    /// Keeps OnPopupDismissed from replacing a confirmed choice with the one marked at the start.
    /// </summary>
    bool selectionConfirmed;

    string Key => StorageHelper.AiCharacterData(asked.CharacterName ?? "");

    public static SceneObject Build()
    {
        var (choices, confirm) = (new RadioButtons("Options"), new DesignButton("Confirm") { Term = "confirm" });
        return new PopupPanel("PartnerOptions", "partner")
        {
            Components =
            {
                new CompetitionsAiOptionsPopup { choices = choices, confirmButton = confirm },
            },
            Children = { PopupPanel.Header("ai_partner.bidding.title"), choices, confirm },
        };
    }

    public override void OnPopupLoaded(CompetitionsAiOptionsPopupParameters parameters)
    {
        asked = parameters;
        loadedOptions = SignedIn.Settings?.ai_partner_bid_options ?? [];
        // One term for each option in the same order, so a radio button's index also fits
        // loadedOptions.
        choices.Terms = [.. loadedOptions.Select(option => option.term ?? "")];
        var stored = StorageHelper.ES3_Load(Key, "");
        // A stored value goes before the default. With values a, b, c and b stored the index is 1.
        // If nothing matches, as when the stored value is no longer offered, FindIndex gives -1
        // and Max makes it 0.
        _defaultIndex = Math.Max(0, loadedOptions.FindIndex(option => stored == "" ? option.is_default : option.value == stored));
        _selectedIndex = choices.Chosen = _defaultIndex;
        choices.Component.OnValueChange(SelectOption);
        confirmButton.Clicked.AddListener(SubmitSelection);
    }

    /// <summary>Who closes it joins with what was marked before.</summary>
    public override void OnPopupDismissed()
    {
        if (!selectionConfirmed)
            HandOver(_defaultIndex);
    }

    public void SelectOption(int index) => _selectedIndex = index;

    public void SubmitSelection()
    {
        // Has to be set before Dismiss, since OnPopupDismissed reads it.
        selectionConfirmed = true;
        HandOver(_selectedIndex);
        if (_selectedIndex < loadedOptions.Count)
            StorageHelper.ES3_Save(Key, loadedOptions[_selectedIndex].value ?? "");
        PopupsScheduler.Dismiss("comp_ai_option_selecting");
    }

    void HandOver(int index)
    {
        // With no options the index 0 equals the count, so nothing is handed over and the join
        // popup keeps its values.
        if (index < loadedOptions.Count)
            asked.Popup.OrNull()?.SetCharacterOptionsData(loadedOptions[index].value, loadedOptions[index].type);
    }
}
