using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.SearchEngine;

namespace Quorzel;

/// <summary>Beside the field above the conversations: as soon as that is chosen, players who are found take the place of the list.</summary>
sealed class FriendsSearchMode : Component, ISelectHandler
{
    const string subRouteId = "friends_search_mode";
    const int ShortestName = 3,
        Pause = 300;

    static readonly PerRun<bool> isActive = new(() => false);

    /// <summary>Rows show then what can be done about a player, not only what he is.</summary>
    public static bool searchModeActive => isActive.Value;

    public required SceneObject cancelButton { get; init; }
    public required SceneObject friendsList { get; init; }
    public required SceneObject searchList { get; init; }
    public required SceneObject threeLettersMsg { get; init; }
    public required ListView results { get; init; }
    public required TextField inputField { get; init; }
    public required FriendsSearchRenderer friendsSearchRenderer { get; init; }
    public required SocialViewUI socialViewUI { get; init; }

    /// <summary>The field with its button, and what the search finds in place of the conversations.</summary>
    public static (SceneObject Field, SceneObject Found) Build(SceneObject friends, SocialViewUI view)
    {
        var list = new ItemList<SocialViewEntry, FriendsListItemUI>();
        var results = new ListView("Results", list) { Empty = new NothingHere("search", "friends.search.nobody") };
        var renderer = new FriendsSearchRenderer { List = list };
        results.Components.Add(renderer);
        var field = new InputField("Search")
        {
            Icon = "search",
            Term = "friends.search",
            CanBeCleared = true,
        };
        var cancel = new GenericButton("Cancel")
        {
            Term = "cancel",
            Type = Theme.ButtonM,
            Height = Theme.Space.TouchTarget,
            Object = { ActiveSelf = false },
        };
        var hint = new SceneObject("Hint")
        {
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { new NothingHere("search", "friends.search.three_letters") },
        };
        var found = new Column("Found")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { hint, results },
        };
        field.Components.Add(new LayoutElement { LayoutPriority = 2, FlexibleWidth = 1 });
        field.Components.Add(
            new FriendsSearchMode
            {
                cancelButton = cancel,
                friendsList = friends,
                searchList = found,
                threeLettersMsg = hint,
                results = results,
                inputField = field.Component,
                friendsSearchRenderer = renderer,
                socialViewUI = view,
            }
        );
        var row = new Row("SearchRow", Theme.Space.Inside, Alignment.UpperLeft) { Children = { field, cancel } };
        return (row, found);
    }

    /// <summary>A name that was pasted often has a space after it.</summary>
    string Sought => inputField.Text.Trim();

    bool IsTooShort => Sought.Length < ShortestName;

    /// <summary>By keyboard one may only be passing, on the way to the conversations.</summary>
    public void OnSelect()
    {
        if (!Selection.IsByKeys)
            Begin();
    }

    public void OnDeselect() { }

    /// <summary>Ends the search and shows the conversations again.</summary>
    public void Dismiss()
    {
        if (searchModeActive)
            ToggleSearchMode(false);
    }

    /// <summary>The player's friends with that name.</summary>
    public List<Coplayer> SearchCoplayers() =>
        IsTooShort
            ? []
            : UniduxWrapper
                .State.GetState<FriendsState>()
                .Coplayers.FindAll(player => player.relation == CoplayersHelper.FRIENDS && Equivalences.IsIn(Sought, player.Login));

    protected override void WhenStarted()
    {
        cancelButton.Get<Button>()!.Clicked.AddListener(Dismiss);
        EventsManager.Debounce(inputField, Search, Pause);
    }

    /// <summary>The view goes, with all that would have to be set right.</summary>
    protected override void WhenDisabled() => Note(isSearching: false);

    void Begin()
    {
        if (!searchModeActive)
            ToggleSearchMode(true);
    }

    void ToggleSearchMode(bool enable)
    {
        Note(enable);
        cancelButton.SetActive(enable);
        searchList.SetActive(enable);
        friendsList.SetActive(!enable);
        socialViewUI.OnSearch(enable);
        if (!enable)
        {
            inputField.Text = "";
            inputField.Unfocus();
        }
        ShowHint();
    }

    void Note(bool isSearching)
    {
        isActive.Value = isSearching;
        BackButtonManager.RemoveAction(subRouteId);
        if (isSearching)
            BackButtonManager.PushAction(_ => Dismiss(), subRouteId);
    }

    void Search()
    {
        if (!searchModeActive && (inputField.Text == "" || !Object.IsActive))
            return;
        Begin();
        ShowHint();
        friendsSearchRenderer.UpdateCoplayers([]);
        results.Component.IsLoading = !IsTooShort;
        FriendsActions.GetQuorzelUsers(Sought, SearchCoplayers(), found =>
        {
            if (this != null)
                friendsSearchRenderer.UpdateCoplayers(found);
        });
    }

    void ShowHint()
    {
        threeLettersMsg.SetActive(IsTooShort);
        results.Object.SetActive(!IsTooShort);
    }
}
