/*
 * Shows one category of trophies as a grid of slots under a heading with a count. SetTrophy adds a
 * slot for each trophy of the catalogue, and UpdateTrophy then turns the won ones to colour, so
 * the catalogue has to come first. A map from trophy id to slot index links the two, and both
 * methods refresh the count.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The trophies of one category on their boards.</summary>
sealed class ClubTrophiesSectoin : Component
{
    const int Columns = 5;
    const float Slot = (Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin) / Columns;

    public required Label categoryName { get; init; }
    public required Label count { get; init; }
    public required SceneObject grid { get; init; }

    readonly List<TrophyShelf> trophies = [];
    /// <summary>
    /// From group_trophy_id to the index in trophies. The indexes hold because slots are only ever
    /// appended.
    /// </summary>
    readonly Dictionary<int, int> trophiesPosition = [];

    public static SceneObject Build()
    {
        var (heading, grid) = (
            new SectionHeader("Heading"),
            new SceneObject("Trophies") { Components = { ReadingGrid.Of(Columns, new(Slot, TrophyShelf.HeightOf(Slot)), 0) } }
        );
        return new Column("Category")
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubTrophiesSectoin
                {
                    categoryName = heading.Title,
                    count = heading.Count,
                    grid = grid,
                },
            },
            Children = { heading, grid },
        };
    }

    public void SetCategoryName(string category) => categoryName.Text = I18n.T("inclub.trophy_wall." + category);

    public void SetTrophy(Trophy trophy)
    {
        // Has to come before AddSlot: the count is then the index that the new slot will get, such
        // as 3 when there are three slots.
        trophiesPosition[trophy.group_trophy_id] = trophies.Count;
        AddSlot().LoadAvatar(trophy, -1);
        ShowCount();
    }

    public void UpdateTrophy(AcquiredTrophy trophy, bool acquired, int trophyAcquiredId)
    {
        // A won trophy that the catalogue lacks gets a slot at the end, which isn't entered in the
        // map.
        var slot = trophiesPosition.TryGetValue(trophy.group_trophy_id, out var place) ? trophies[place] : AddSlot();
        // When false, the slot keeps its look.
        if (acquired)
            slot.LoadAvatar(trophy, trophyAcquiredId);
        ShowCount();
    }

    /// <summary>
    /// The index follows the order in which slots were added; one out of range throws.
    /// </summary>
    public bool IsAcquired(int index) => trophies[index].isAcquired;

    TrophyShelf AddSlot()
    {
        // The grid and the list grow together, so a slot has the same place in both.
        var made = TrophyShelf.Make(Slot, slot => slot.OpenTrophyProfile());
        grid.Children.Add(made);
        trophies.Add(made.Get<TrophyShelf>()!);
        return trophies[^1];
    }

    /// <summary>
    /// Won slots against all slots, such as "3 / 12".
    /// </summary>
    void ShowCount() =>
        count.Text = string.Create(CultureInfo.InvariantCulture, $"{trophies.Count(slot => slot.isAcquired)} / {trophies.Count}");
}
