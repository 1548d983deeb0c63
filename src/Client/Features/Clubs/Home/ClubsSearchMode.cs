/*
 * Swaps the list of clubs for a search by name and back again. Choosing the field, or typing in
 * it, leads to ToggleSearchMode, which hides the other objects, shows the results and takes over
 * the back button. Search runs after a pause in typing and fills the results through ClubsActions.
 * The cancel button and the back action both leave the mode, and leaving restores what was visible
 * before.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The field above the clubs: as soon as that is chosen, clubs found by name take the place of the list.</summary>
sealed class ClubsSearchMode : Component, ISelectHandler
{
    /// <summary>
    /// Pushing and removing use this one id, so the back action can be taken away from wherever the
    /// mode ends.
    /// </summary>
    const string subRouteId = "clubs_search_mode";
    const int ShortestName = 3,
        Pause = 300;

    public required SceneObject cancelButton { get; init; }
    public required SceneObject searchList { get; init; }
    public required SceneObject threeLettersMsg { get; init; }
    public required ListView results { get; init; }
    public required TextField inputField { get; init; }
    public required ItemList<Group, GroupsListItem> List { get; init; }

    /// <summary>What gives way, each as far as it was there.</summary>
    public required SceneObject[] others { get; init; }

    /// <summary>
    /// Those of the others that were active when the mode began. An object that was off, such as
    /// the ranking button not in use, is left out and stays off afterwards.
    /// </summary>
    SceneObject[] hidden = [];
    bool isOn;

    /// <summary>The field, whose <see cref="cancelButton"/> is to stand beside it, and what the search finds.</summary>
    public static (SceneObject Field, SceneObject Found) Build(SceneObject[] others)
    {
        var list = new ItemList<Group, GroupsListItem>();
        var results = new ListView("Results", list) { Empty = new NothingHere("search", "clubs.search.none") };
        var field = new InputField("Search")
        {
            Icon = "search",
            Term = "clubs.search",
            CanBeCleared = true,
        };
        var hint = new SceneObject("Hint")
        {
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { new NothingHere("search", "clubs.search.three_letters") },
        };
        var found = new Column("Found")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { hint, results },
        };
        field.Components.Add(new LayoutElement { LayoutPriority = 2, FlexibleWidth = 1 });
        // Sits on the field's own object, so that selecting the field reaches OnSelect.
        field.Components.Add(
            new ClubsSearchMode
            {
                cancelButton = new GenericButton("Cancel")
                {
                    Term = "cancel",
                    Type = Theme.ButtonM,
                    Height = Theme.Space.TouchTarget,
                    Object = { ActiveSelf = false },
                },
                searchList = found,
                threeLettersMsg = hint,
                results = results,
                inputField = field.Component,
                List = list,
                others = others,
            }
        );
        return (field, found);
    }

    /// <summary>
    /// Two letters are too few and three are enough; spaces count too, as nothing is trimmed.
    /// </summary>
    bool IsTooShort => inputField.Text.Length < ShortestName;

    /// <summary>By keyboard one may only be passing, on the way to the clubs.</summary>
    public void OnSelect()
    {
        if (!Selection.IsByKeys)
            ToggleSearchMode(true);
    }

    public void OnDeselect() { }

    protected override void WhenStarted()
    {
        cancelButton.Get<Button>()!.Clicked.AddListener(() => ToggleSearchMode(false));
        EventsManager.Debounce(inputField, Search, Pause);
    }

    protected override void WhenEnabled()
    {
        // Disabling took the back action away, so it is put back if the screen returns while the
        // mode is still on.
        if (isOn)
            BackButtonManager.PushAction(_ => ToggleSearchMode(false), subRouteId);
    }

    protected override void WhenDisabled() => BackButtonManager.RemoveAction(subRouteId);

    void ToggleSearchMode(bool enable)
    {
        // Entering twice would look for active objects among those already hidden, leave nothing
        // in the hidden array, and so bring nothing back on leaving.
        if (isOn == enable)
            return;
        isOn = enable;
        // Removed before any push, so that there is never more than one back action under this id.
        BackButtonManager.RemoveAction(subRouteId);
        if (enable)
        {
            BackButtonManager.PushAction(_ => ToggleSearchMode(false), subRouteId);
            hidden = Array.FindAll(others, other => other.ActiveSelf);
        }
        foreach (var other in hidden)
            other.SetActive(!enable);
        cancelButton.SetActive(enable);
        searchList.SetActive(enable);
        if (!enable)
        {
            // Clearing the text may set off one more debounced Search; with the mode off and the
            // text empty, that returns at once.
            inputField.Text = "";
            inputField.Unfocus();
        }
        ShowHint();
    }

    void Search()
    {
        // A late call after leaving must not start the mode again. Text typed while the mode is
        // off, as by keyboard, does go on and turns it on.
        if (!isOn && (inputField.Text == "" || !Object.IsActive))
            return;
        ToggleSearchMode(true);
        ShowHint();
        // Empties the earlier results, so that they do not stand under the new text while the
        // answer is awaited.
        List.Data.Update([], club => club.id);
        results.Component.IsLoading = !IsTooShort;
        // The filter of the list holds for the search too; without a scene it is null.
        ClubsActions.SearchQuorzelClubs(
            inputField.Text,
            found =>
            {
                // The answer may come after the screen is gone.
                if (this != null)
                    List.Data.Update(found, club => club.id);
            },
            ClubsScene.ins?.filterData
        );
    }

    void ShowHint()
    {
        // Of the hint and the results exactly one is shown, depending on the length of the text.
        threeLettersMsg.SetActive(IsTooShort);
        results.Object.SetActive(!IsTooShort);
    }
}
