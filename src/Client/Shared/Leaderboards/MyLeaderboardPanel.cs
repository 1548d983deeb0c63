/*
 * Keeps the player's own row in sight while a ranking scrolls. `Build` wraps a normal ranking row
 * in an object that fills its parent, and the `SetPanelData` methods write into that row. After
 * `Accompany`, each `LateStep` compares the player's index with the visible rows: it closes the
 * panel when the own row is among them, and otherwise opens it at the top or bottom edge. Without
 * `Accompany`, opening, closing and placing are left to the callers.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Profile;

namespace Quorzel;

/// <summary>Floats over a ranking with the player's own place, at the edge beyond which that lies, as long as it is out of view.</summary>
public sealed class MyLeaderboardPanel : Component
{
    /// <summary>
    /// A rank of "57" is shown as it is. "100", or a text that is no number, is shown as "+99", and
    /// `GetCurrentRank` then answers 100000, which is behind all shown places.
    /// </summary>
    const int LastShown = 99,
        Unranked = 100000;
    const float Height = 120;
    const double MoveTime = 0.25;

    int currentRank;
    bool closed;
    Func<(int Own, int First, int Last)?>? look;

    /// <summary>The row itself. Its parent, which has this component, covers the ranking.</summary>
    public required Transform trans { get; init; }
    public required Label myRank { get; init; }
    public required Label myScore { get; init; }
    public required HorizAvatarPanel avatar { get; init; }
    public required SceneObject prizeRoom { get; init; }

    /// <summary>As in the rows around it.</summary>
    public bool HasPrizes
    {
        set => prizeRoom.SetActive(value);
    }

    public static SceneObject Build()
    {
        var row = LeaderboardItem.Build();
        var own = row.Get<LeaderboardItem>()!;
        // Lifted by a shadow, because it lies over other rows.
        own.Face.Surface = Theme.ChosenRow with { Shadow = Theme.Lifted };
        var panel = new SceneObject("Mine")
        {
            Components =
            {
                new MyLeaderboardPanel
                {
                    trans = row.Transform,
                    myRank = own.rankText,
                    myScore = own.scoreText,
                    avatar = own.avatarPanel,
                    prizeRoom = own.rewardRoom,
                },
            },
            Children = { row },
        };
        panel.Transform.Fill();
        return panel;
    }

    public int GetCurrentRank() => currentRank;

    /// <summary>
    /// Rank and score come from the row given, but name and picture from the signed-in user. With
    /// nobody signed in, those two stay as they were.
    /// </summary>
    public void SetPanelData(LeaderboardUser leaderboardUser)
    {
        SetRankAndScore(leaderboardUser.rank, leaderboardUser.score);
        if (SignedIn.User is { } user)
            avatar.UpdatePanel(user);
    }

    public void SetPanelData(string? rank, int score, User user)
    {
        SetRankAndScore(rank, score);
        avatar.UpdatePanel(user);
    }

    public void SetPanelData(string? rank, int score, MinUser minUser)
    {
        SetRankAndScore(rank, score);
        avatar.UpdatePanel(minUser);
    }

    public void SetRankAndScore(string? rank, int score)
    {
        // A failed parse leaves 0 in `currentRank`, which would read as better than first; the
        // next step replaces it.
        var isShown = int.TryParse(rank, CultureInfo.InvariantCulture, out currentRank) && currentRank <= LastShown;
        if (!isShown)
            currentRank = Unranked;
        myRank.Text = isShown ? rank! : $"+{LastShown}";
        myScore.Text = score.Grouped();
    }

    /// <summary>Opens and closes by itself from now on, as the rows go by.</summary>
    /// <param name="isMine">The player's own. A ranking that ends before it has it below.</param>
    internal void Accompany<TItem, TRow>(ItemList<TItem, TRow> rows, Predicate<TItem> isMine)
        where TRow : Component, IRow<TItem> =>
        look = () =>
        {
            // Without visible rows there is no range to compare with, and `Min` would throw.
            if (rows.VisibleRows.Count == 0)
                return null;
            // Ends at `Data.Count` if no row is the player's, an index after all rows.
            var own = 0;
            while (own < rows.Data.Count && !isMine(rows.Data[own]))
                own++;
            return (own, rows.VisibleRows.Min(row => row.ItemIndex), rows.VisibleRows.Max(row => row.ItemIndex));
        };

    public void OpenPanel()
    {
        // `LateStep` calls this again and again; only a real change may start the animation.
        if (!closed)
            return;
        closed = false;
        trans.Object.SetActive(true);
        trans.ScaleTo(1, MoveTime);
    }

    public void ClosePanel()
    {
        if (closed)
            return;
        closed = true;
        // The row is switched off only after it has shrunk. `closed` is read again at that time,
        // so a row reopened within the quarter second stays active.
        trans.ScaleTo(0, MoveTime).OnComplete(() => trans.Object.SetActive(!closed));
    }

    public void SetUP() => Anchor(1);

    public void SetDown() => Anchor(0);

    protected override void WhenCreated() => SetDown();

    // The list has moved its rows by then.
    protected override void LateStep()
    {
        if (look?.Invoke() is not { } seen)
            return;
        if (seen.Own >= seen.First && seen.Own <= seen.Last)
        {
            ClosePanel();
            return;
        }
        OpenPanel();
        // With rows 10 to 18 in view, an own index of 3 puts the panel at the top, and 40 at the
        // bottom.
        Anchor(seen.Own < seen.First ? 1 : 0);
    }

    void Anchor(float edge)
    {
        // The exact comparison works because the edges are only ever 0 or 1. It spares setting the
        // same layout again in each step.
        if (trans.Pivot.Y == edge && trans.AnchorMin.Y == edge)
            return;
        (trans.AnchorMin, trans.AnchorMax, trans.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        trans.AnchoredPosition = Vector2.Zero;
        trans.SizeDelta = new(0, Height);
    }
}
