using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The clubs as the server lists them. The player's own stands above, or else the way to a new one.</summary>
sealed class GroupsList : Component
{
    public ItemList<Group, GroupsListItem> List { get; } = new();

    public required SceneObject myClub { get; init; }
    public required SceneObject founding { get; init; }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(this, [ClubsReducer.name, "Settings"], Render, useTakeUntilDisable: true);

    void Render(State state)
    {
        var clubs = state.GetState<ClubsState>();
        var own = clubs.clubsList?.Find(club => club.id == clubs.myClubID) ?? state.GetState<SettingsState>().user?.group;
        myClub.SetActive(own is not null);
        founding.SetActive(own is null);
        if (own is not null)
            myClub.Get<OwnClubCard>()!.Show(own);
        if (clubs.clubsList is not { } all)
            return;
        // Only the first: the server may name it again further down.
        var first = all.FindIndex(club => club.id == clubs.myClubID);
        List.Data.Update([.. all.Where((_, place) => place != first || first != 0)], club => club.id);
    }
}
