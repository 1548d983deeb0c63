/*
 * Shows one club of a ranking as a row that opens the club when pressed. RankedClub.Of turns a
 * list of clubs into ranked ones, and Show passes each to UpdatePanel, which fills the row and
 * stores the id for the press.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

sealed record RankedClub(GroupsLeaderboardItem Club, int Rank)
{
    /// <summary>
    /// The rank is the place in the list, not worked out from the score, so the clubs must come
    /// sorted, and equal scores still get different ranks. With after = 3 the first club kept gets
    /// 3 + 0 + 1 = 4. Null gives an empty list.
    /// </summary>
    public static List<RankedClub> Of(IEnumerable<GroupsLeaderboardItem>? clubs, int after = 0) =>
        [.. (clubs ?? []).Skip(after).Select((club, i) => new RankedClub(club, after + i + 1))];
}

/// <summary>A club in a ranking. It leads there.</summary>
sealed class ClubLeaderboardPanel : Component, IRow<RankedClub>
{
    const float LogoSize = 88,
        RankWidth = 72,
        NameRoom = 480;

    public required Label groupRank { get; init; }
    public required Label groupScore { get; init; }
    public required ListRow row { get; init; }
    public required ClubPicture groupAvatar { get; init; }

    long gID;

    public static SceneObject Build()
    {
        var (row, rank, score, logo) = (
            new ListRow("RankedClub"),
            Theme.Title2.Label(Theme.Ivory),
            Theme.Title3.Label(Theme.BrassLight),
            new ClubPicture(LogoSize)
        );
        row.Start = logo;
        row.Start = new Words("Rank", rank) { Components = { new LayoutElement { Width = RankWidth } } };
        row.End.Add(new Words("Score", score));
        row.Components.Add(
            new ClubLeaderboardPanel
            {
                row = row,
                groupRank = rank,
                groupScore = score,
                groupAvatar = logo,
            }
        );
        return row;
    }

    /// <summary>
    /// RankedClub counts from 1 and UpdatePanel from 0: rank 4 goes in as 3 and is written as 4.
    /// </summary>
    public void Show(RankedClub item) => UpdatePanel(item.Club, item.Rank - 1);

    /// <param name="rank">From 0.</param>
    public void UpdatePanel(GroupsLeaderboardItem item, int rank)
    {
        gID = item.group_id;
        groupRank.Text = (rank + 1).ToString(CultureInfo.InvariantCulture);
        groupScore.Text = item.score.Grouped();
        RunTimeTextFixer.FixShortened(row.Title, item.name ?? "", NameRoom);
        // Null, empty and the text "false" all mean no avatar. The club list in the state is tried
        // then, and may have none either.
        var known = item.avatar is null or "" or "false"
            ? UniduxWrapper.State.GetState<ClubsState>().clubsList?.Find(club => club.id == gID)?.avatar
            : item.avatar;
        groupAvatar.Component.UpdateClubAvatar(known);
    }

    /// <summary>
    /// gID is read at the press, so a refilled row leads to the club it shows now.
    /// </summary>
    protected override void WhenCreated() => EventsManager.Throttle(row.Button, () => ClubsActions.GoToClub(gID), 500);
}
