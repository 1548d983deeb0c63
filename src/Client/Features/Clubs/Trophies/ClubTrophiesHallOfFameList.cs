/*
 * Ranks clubs by their trophies in a list that the player can sort by name or by best trophy.
 * Enabling the page asks for the data and subscribes to the clubs state; a new list from there
 * becomes the current order and refills the rows. The column headings call Sort, which reorders
 * that list and refills it, so ranks are numbered afresh from the order on display. Each row shows
 * one club through UpdateClub and opens that club when pressed.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.ClubTrophiesHallOfFameList>("Clubs/Pages/hall_of_fame")]

namespace Quorzel;

/// <summary>The clubs with the most trophy points. The player may sort them, and ranks follow.</summary>
sealed class ClubTrophiesHallOfFameList : Component, ITemplate
{
    const double Turning = 0.25;

    public required ItemList<RankedTrophies, TrophyHallOfFamePanel> List { get; init; }
    public required Image nameArrowSort { get; init; }
    public required Image xpsArrowSort { get; init; }

    /// <summary>
    /// The list last taken from the state, kept only to tell a new one from the same one. Sorting
    /// replaces clubs and leaves this alone.
    /// </summary>
    List<ClubTrohpiesHallOfFameApi>? known;
    List<ClubTrohpiesHallOfFameApi> clubs = [];
    /// <summary>
    /// True means that the next press sorts descending, so the first press on either column does.
    /// Each column keeps its own flag, whatever the other does.
    /// </summary>
    bool nameisSortedAscending = true,
        expIsSortedAscending = true;

    public static SceneObject Build()
    {
        // Made ahead of the page, because the page turns the arrows and the headings hold them.
        var (list, name, points) = (new ItemList<RankedTrophies, TrophyHallOfFamePanel>(), Arrow(), Arrow());
        var page = new ClubTrophiesHallOfFameList
        {
            List = list,
            nameArrowSort = name,
            xpsArrowSort = points,
        };
        return new Column("HallOfFame", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                page,
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                new Row("Columns", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        Column("Name", "inclub.members.name", name, page.SortName),
                        new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                        Column("Trophy", "inclub.trophies.best", points, page.SortExp),
                    },
                },
                new ListView("Clubs", list)
                {
                    Component = { IsLoading = true },
                    Empty = new NothingHere("trophy", "inclub.trophies.nobody"),
                },
            },
        };
    }

    /// <summary>
    /// The flag goes by reference so that Sort can flip it. A club without a group or name sorts as
    /// an empty name.
    /// </summary>
    public void SortName() => Sort(entry => entry.group?.name ?? "", ref nameisSortedAscending, nameArrowSort);

    /// <summary>
    /// Sorts by the points that the best trophy requires, not by the club's total that the row
    /// prints. A club without a trophy counts as 0.
    /// </summary>
    public void SortExp() => Sort(entry => entry.current_max_trophy?.required_trophy_points ?? 0, ref expIsSortedAscending, xpsArrowSort);

    protected override void WhenEnabled()
    {
        ClubsActions.GetClubsHallOfFame();
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                // The state can change for other reasons while the list stays the same object.
                // Refilling then would throw away the order that the player chose, so only a
                // different list gets through.
                if (state.GetState<ClubsState>().currentGroup?.clubsHallOfFame is not { } now || now == known)
                    return;
                (known, clubs) = (now, now);
                // The subscription ends when the page is disabled, and WhenEnabled makes a new one
                // the next time.
                Refill();
            },
            useTakeUntilDisable: true
        );
    }

    void Sort<TKey>(Func<ClubTrohpiesHallOfFameApi, TKey> key, ref bool isAscending, Image arrow)
    {
        // Makes a new list, so the one in the state keeps its order. The sort is stable: sorting
        // by name and then by points leaves clubs with equal points in name order.
        clubs = [.. isAscending ? clubs.OrderByDescending(key) : clubs.OrderBy(key)];
        // The icon points up, and a scale of -1 turns it downwards for a descending order.
        arrow.Transform.ScaleYTo(isAscending ? -1 : 1, Turning);
        isAscending = !isAscending;
        Refill();
    }

    /// <summary>
    /// Ranks follow the order on display and start at 1: a club that stood third and is sorted to
    /// the top gets rank 1.
    /// </summary>
    void Refill() => List.Data.Reset(clubs.Select((club, i) => new RankedTrophies(club, i + 1)));

    static Image Arrow() => new Icon("arrow-up", Theme.BrassLight, 32, "Arrow").Image;

    static SceneObject Column(string name, string term, Image arrow, Action sort)
    {
        var column = new GenericButton(name)
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Mist),
            Type = Theme.Caption1,
            Term = term,
            Height = 72,
            Spacing = 8,
            Clicked = { sort },
        };
        column.Children.Add(arrow.Object);
        return column;
    }
}

/// <summary>
/// One row's data: the club and its place in the current order, counted from 1.
/// </summary>
sealed record RankedTrophies(GroupTrophiesHallOfFame Club, int Rank);

/// <summary>A club with its best trophy. It leads there.</summary>
sealed class TrophyHallOfFamePanel : Component, IRow<RankedTrophies>
{
    const float LogoSize = 104,
        TrophySize = 112,
        RankWidth = 64,
        NameRoom = 400;

    public required ClubPicture clubLogo { get; init; }
    public required Label rankText { get; init; }
    public required Label pointsText { get; init; }
    public required ListRow panelButton { get; init; }
    public required Image trophyAvatar { get; init; }

    /// <summary>
    /// The entry on display now. Late pictures are checked against it, and a press reads it.
    /// </summary>
    GroupTrophiesHallOfFame? club;

    public static SceneObject Build()
    {
        var (row, rank, points, picture) = (
            new ListRow("FamousClub"),
            Theme.Title1.Label(Theme.Mist),
            Theme.Body2_Bold.Label(Theme.BrassLight),
            new Image { KeepsProportions = true, TakesRays = false }
        );
        (_, _) = (row.Title, row.Details);
        var panel = new TrophyHallOfFamePanel
        {
            clubLogo = new(LogoSize),
            rankText = rank,
            pointsText = points,
            panelButton = row,
            trophyAvatar = picture,
        };
        row.Start = panel.clubLogo;
        row.Start = new Words("Rank", rank) { Components = { new LayoutElement { Width = RankWidth } } };
        row.End.Add(new Words("Points", points));
        row.End.Add(new Artwork("Trophy", picture, TrophySize));
        row.Components.Add(panel);
        return row;
    }

    public void Show(RankedTrophies item) => UpdateClub(item.Club, item.Rank);

    public void UpdateClub(GroupTrophiesHallOfFame entry, int rank)
    {
        // Must be set before the picture is asked for, since the callback compares against it.
        club = entry;
        rankText.Text = rank.ToString(CultureInfo.InvariantCulture);
        pointsText.Text = StringHelpers.NumberFormat(entry.total_trophy_points);
        clubLogo.Component.UpdateClubAvatar(entry.group?.avatar);
        RunTimeTextFixer.FixShortened(panelButton.Title, entry.group?.name ?? "", NameRoom);
        panelButton.DetailsWritten = entry.current_max_trophy?.name ?? "";
        // A row may be filled again for another club; hiding the picture keeps the former club's
        // trophy from showing beside the new name.
        trophyAvatar.Enabled = false;
        ImageLoader.LoadSprite(entry.current_max_trophy?.avatar, sprite =>
        {
            // The picture may arrive after the row is destroyed or has moved on to another club.
            // In both cases it is dropped.
            if (this != null && club == entry)
                (trophyAvatar.Sprite, trophyAvatar.Enabled) = (sprite, true);
        });
    }

    public void GoToClub()
    {
        // An empty row, or an entry without a group, has nowhere to go, so the press does nothing.
        if (club?.group is { } other)
            ClubsActions.GoToClub(other.id);
    }

    /// <summary>
    /// Hooked up once for the row's life. GoToClub reads the club at the time of the press, so
    /// refilling needs no new handler.
    /// </summary>
    protected override void WhenCreated() => EventsManager.Throttle(panelButton.Button, GoToClub, 500);
}
