using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Whom a search has found: those first whom the player has something to do with.</summary>
sealed class FriendsSearchRenderer : Component
{
    List<Coplayer> quorzelUsers = [];

    public required ItemList<SocialViewEntry, FriendsListItemUI> List { get; init; }

    public void UpdateCoplayers(List<Coplayer> users)
    {
        quorzelUsers = [.. users.DistinctBy(player => player.Id).OrderBy(player => player.relation == CoplayersHelper.UNKNOWN)];
        Render();
    }

    protected override void WhenEnabled()
    {
        quorzelUsers = [];
        UniduxWrapper.Subscribe(this, ["Chat", "Friends"], _ => Refresh(), useTakeUntilDisable: true);
    }

    /// <summary>Somebody found may become a friend while he is looked at.</summary>
    void Refresh()
    {
        if (quorzelUsers.Count > 0)
            Render();
    }

    void Render() => List.Data.Update(quorzelUsers.ConvertAll(SocialViewEntry.Of), entry => entry.Channel);
}
