using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.PlayersItems>]

namespace Quorzel;

/// <summary>
/// Rules that must answer at once see only the items that are known. So those that the player holds as tickets or
/// wears are fetched as soon as his record names them, and then the listeners of the settings are called again.
/// </summary>
abstract class PlayersItems : IBeforeFirstScene
{
    /// <summary>In seconds. What cannot be had is asked for again, but not with each change of the player.</summary>
    const double BetweenTries = 60;

    sealed class Search
    {
        public HashSet<(int Id, int Version)> Asked = [];
        public double Began;
    }

    static readonly PerRun<Search> last = new(() => new());

    public static void BeforeFirstScene() =>
        UniduxWrapper.Subject.Subscribe(publication =>
        {
            if (publication.ChangedReducers.Contains(typeof(SettingsReducer.Reducer).FullName!) && SignedIn.User is { } user)
                Learn(user);
        });

    static void Learn(User user)
    {
        var missing = ItemsOf(user).Where(item => !ItemsProvider.IsKnown(item)).ToList();
        if (
            missing.Count == 0
            || (last.Value.Asked.IsSupersetOf(missing.Select(KeyOf)) && Time.SinceStart < last.Value.Began + BetweenTries)
        )
            return;
        last.Value = new() { Asked = [.. missing.Select(KeyOf)], Began = Time.SinceStart };
        ItemsProvider.GetItems(
            missing,
            _ =>
            {
                if (SignedIn.User is { } current && missing.Exists(ItemsProvider.IsKnown))
                    UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(current));
            },
            saveItemInBackground: true
        );
    }

    static IEnumerable<MiniItem> ItemsOf(User user) =>
        (user.competition_tickets ?? [])
            .Select(ticket => new MiniItem { id = ticket.id, item_version = ticket.item_version })
            .Concat(
                new ActiveCustomItems(user.active_custom_items).Select(worn => new MiniItem
                {
                    id = worn.Key,
                    item_version = worn.Value.version,
                })
            );

    static (int Id, int Version) KeyOf(MiniItem item) => (item.id, item.item_version);
}
