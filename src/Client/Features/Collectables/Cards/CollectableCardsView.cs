/*
 * Sorts the player's cards into grids by kind, hides the grids that stay empty and shows a notice
 * if none is left. Each Render destroys the old tiles and builds new ones, passing every owned
 * card to the group that GroupOf picks. Cards keep the order they are given in within their grid,
 * so sorting is up to the caller. Adding a tile is what makes a group's section visible.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>All cards of a player, by kind.</summary>
sealed class CollectableCardsView : KitObject
{
    /// <summary>
    /// A row is 4 × 226 for the tiles plus 3 × 32 for the gaps, 1000 in all.
    /// </summary>
    const int Columns = 4;
    const float CardWidth = 226,
        Gap = 32;

    readonly Group collectables = new(null),
        jokers = new(null),
        wilds = new("collectables.cards.wild"),
        backs = new("collectables.cards.back_shards"),
        tables = new("collectables.cards.table_shards"),
        cues = new("collectables.pool_shards"),
        others = new("collectables.cards.other");

    readonly NothingHere nothing = new("packs", "collectables.cards.none") { Object = { ActiveSelf = false } };

    public CollectableCardsView()
        : base("Cards")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true, Spacing = Theme.Space.BetweenBlocks });
        foreach (var group in Groups)
            Children.Add(group.Section);
        Children.Add(nothing);
    }

    /// <summary>
    /// The order here is the order on screen. A group left out of it would be neither shown nor
    /// emptied.
    /// </summary>
    Group[] Groups => [jokers, collectables, wilds, backs, tables, cues, others];

    /// <param name="myCollectablesIdsAndCount">By the items' ids. Cards that are not among them are left out.</param>
    public void Render(IReadOnlyList<Collectable> cards, IReadOnlyDictionary<int, int> myCollectablesIdsAndCount)
    {
        foreach (var group in Groups)
            group.Clear();
        foreach (var card in cards)
        {
            // An id that is missing counts as 0 and is skipped like any count that is not
            // positive; otherwise the pattern binds count.
            if (myCollectablesIdsAndCount.GetValueOrDefault(card.id) is not (> 0 and var count))
                continue;
            var tile = new CollectableCardItemView(CardWidth);
            GroupOf(card).Add(tile);
            tile.Render(card);
            if (card.collectable_details is { IsWildCard: true })
                tile.SetCount(count, CollectablesHelper.GetWildCardCap(card));
            else
                tile.SetCount(count);
        }
        // Has to follow the loop, since the sections' visibility is its result.
        nothing.Object.SetActive(!Groups.Any(group => group.Section.ActiveSelf));
    }

    /// <summary>
    /// The first match wins, so a cue shard that is also an old card goes to cues. A card without
    /// details matches none of the patterns and lands in others.
    /// </summary>
    Group GroupOf(Collectable card) =>
        card.collectable_details switch
        {
            { IsCueShard: true } => cues,
            { IsWildCard: true } => wilds,
            { IsTableShard: true } => tables,
            { IsCardShard: true } => backs,
            { IsOldCard: true } => card.rarity == "legendary" ? jokers : collectables,
            _ => others,
        };

    /// <summary>Seen while there is a card in it.</summary>
    sealed class Group
    {
        readonly SceneObject parent = new("Grid")
        {
            Components = { ReadingGrid.Of(Columns, new(CardWidth, CollectableCardItemView.HeightOf(CardWidth)), Gap) },
        };

        public Group(string? label)
        {
            Section = new Column("Group", 8) { Object = { ActiveSelf = false }, ExpandsWidth = true };
            if (label is not null)
                Section.Children.Add(new SectionHeader("Label") { Term = label });
            Section.Children.Add(parent);
        }

        public SceneObject Section { get; }

        public void Add(CollectableCardItemView card)
        {
            Section.SetActive(true);
            parent.Children.Add(card);
        }

        public void Clear()
        {
            Section.SetActive(false);
            // Walks a copy, so that destroying a card cannot change the collection during the
            // loop.
            foreach (var card in parent.Children.ToArray())
                card.Destroy();
        }
    }
}
