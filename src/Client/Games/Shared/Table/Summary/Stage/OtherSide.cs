/*
 * Builds the panel for the rows of a final result that are off the stage, all of it in the
 * constructor. A single row goes to ShowSide, and otherwise ShowSingles gives each row a column,
 * handing them to ShowLow when the panel is lower than LowRow. The helpers read size and hasWon,
 * so both are set before anything is placed. Places are reckoned from the edge where reading
 * begins and from the top, and At turns them into offsets from the panel's middle, using
 * TableLayout.AfterReading for the direction.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Those who don't have the stage, in a row. If they have won, their frame says so.</summary>
sealed class OtherSide : KitObject
{
    const float Inset = 32,
        LowRow = 140,
        SmallestPicture = 24,
        LargestPicture = 52;

    readonly Vector2 size;
    readonly bool hasWon;

    /// <param name="winners">How those who have won are called; none for who has not.</param>
    public OtherSide(IReadOnlyList<FinalRow> rows, Vector2 size, string? winners)
        : base("Others")
    {
        (this.size, hasWon) = (size, winners is not null);
        Transform.Size = size;
        Components.Add(new TransparencyGroup());
        Components.Add(
            new RoundedImage
            {
                Color = Theme.Reef,
                Radius = Theme.Radius.Panel,
                OutlineColor = Theme.Brass,
                OutlineWidth = hasWon ? 3 : 0,
                TakesRays = false,
            }
        );
        // An empty list also goes to ShowSingles, whose loops then add nothing.
        if (rows.Count == 1)
            ShowSide(rows[0], winners);
        else
            ShowSingles(rows);
        if (winners is null)
            return;
        // The mark is as wide as its text, so it is held by its far end: the pivot's x is 1 when
        // AfterReading is 1, and 0 when it is -1. It thus grows inwards from 36 before the far
        // edge, and its middle lies on the upper edge.
        var mark = StagePlayers.Mark(winners, 0, 0);
        (mark.Transform.Pivot, mark.Transform.AnchoredPosition) = (new(0.5f + TableLayout.AfterReading * 0.5f, 0.5f), At(size.X - 36, 0));
        Children.Add(mark);
    }

    /// <summary>One, or partners with the score that they share.</summary>
    void ShowSide(FinalRow row, string? winners)
    {
        const float forScore = 158;
        var isScored = !GameStore.IsWithoutScores();
        // The score's strip is taken off before the seats share the rest: 800 wide with two seats
        // and scores gives (800 - 64 - 158) / 2 = 289 each.
        var room = (size.X - 2 * Inset - (isScored ? forScore : 0)) / row.Seats.Length;
        // Three have no room for their names beside the pictures, however low it is.
        var isLow = row.Seats.Length == 1 || (row.Seats.Length == 2 && size.Y < LowRow);
        // At a height of 120 a low row gets min(52, 60 - 24) = 36. At 200 the other form reckons
        // 61, which the upper limit cuts to 60.
        var radius = isLow
            ? MathF.Min(LargestPicture, size.Y / 2 - 24)
            : Math.Clamp((size.Y - 78) / 2, SmallestPicture, LargestPicture + 8);
        for (var i = 0; i < row.Seats.Length; i++)
        {
            var (seat, start) = (row.Seats[i], Inset + room * i);
            if (isLow)
            {
                AddPicture(seat, start + radius, size.Y / 2, radius);
                // The name begins 20 after the picture, and the 36 taken off its width leaves 16
                // free before the next seat.
                AddName(seat, start + 2 * radius + 20, size.Y / 2, room - 2 * radius - 36, isBeside: true);
                continue;
            }
            // Picture and name are centred as one block, with 46 kept for the name: height 200 and
            // radius 60 put the top at 17 and the middle of the name at 167.
            var top = (size.Y - 2 * radius - 46) / 2;
            AddPicture(seat, start + room / 2, top + radius, radius);
            AddName(seat, start + room / 2, top + 2 * radius + 30, room - 16, isBeside: false);
        }
        // With a winners' mark on the upper edge the score moves down by 10 to keep clear of it.
        if (isScored)
            AddScore(row.Score, size.X - Inset - forScore / 2, size.Y / 2 + (winners is null ? 0 : 10), size.Y > 140 ? 72 : 60);
    }

    /// <summary>Each with a score beside the picture, and the name below; in a low row both stand beside the picture.</summary>
    void ShowSingles(IReadOnlyList<FinalRow> rows)
    {
        var room = (size.X - 2 * 16) / rows.Count;
        var isScored = !GameStore.IsWithoutScores();
        if (size.Y < LowRow)
        {
            for (var i = 0; i < rows.Count; i++)
                ShowLow(rows[i], 16 + room * i, room, isScored);
            return;
        }
        // Only heights from 140 up come here, so the radius is at least 28 and needs no lower
        // limit.
        var radius = MathF.Min(LargestPicture, (size.Y - 84) / 2);
        var top = (size.Y - 2 * radius - 46) / 2 + (hasWon ? 8 : 0);
        for (var i = 0; i < rows.Count; i++)
        {
            var middle = 16 + room * (i + 0.5f);
            // The picture moves 52 back from the column's middle so that the score fits after it,
            // while the name below stays centred on the column.
            AddPicture(rows[i].Seats[0], middle - (isScored ? 52 : 0), top + radius, radius);
            if (isScored)
                AddScore(rows[i].Score, middle + radius + 2, top + radius, rows[i].Score.Length > 3 ? 36 : 48);
            AddName(rows[i].Seats[0], middle, top + 2 * radius + 28, room - 20, isBeside: false);
        }
    }

    void ShowLow(FinalRow row, float start, float room, bool isScored)
    {
        const float gap = 12;
        var radius = size.Y / 2 - 18;
        // One gap lies before the picture and one after it, and the words take the rest: height
        // 120 and room 300 give a radius of 42 and 300 - 84 - 24 = 192 for words.
        var words = room - 2 * radius - 2 * gap;
        var middle = start + 2 * radius + 2 * gap + words / 2;
        AddPicture(row.Seats[0], start + gap + radius, size.Y / 2, radius);
        AddName(row.Seats[0], middle, size.Y / 2 - (isScored ? 20 : 0), words, isBeside: false);
        if (isScored)
            AddScore(row.Score, middle, size.Y / 2 + 22, 36);
    }

    void AddPicture(int seat, float x, float fromTop, float radius) =>
        Children.Add(StagePlayers.Portrait(seat, At(x, fromTop), radius, hasWon ? Theme.Brass : Theme.Line, 4));

    /// <summary>
    /// Here x is where the name begins if it stands beside the picture, and its middle if it stands
    /// below, hence the shift by half the width.
    /// </summary>
    void AddName(int seat, float x, float fromTop, float width, bool isBeside)
    {
        var name = StagePlayers.NameOf(seat, width, Theme.Body2_Bold, isBeside ? Alignment.MiddleLeft : Alignment.MiddleCenter);
        name.Transform.AnchoredPosition = At(isBeside ? x + width / 2 : x, fromTop);
        Children.Add(name);
    }

    void AddScore(string score, float x, float fromTop, float letters) =>
        Children.Add(StagePlayers.Number(score, At(x, fromTop), letters, hasWon ? Theme.BrassLight : Theme.Mist));

    /// <param name="x">From where reading begins.</param>
    Vector2 At(float x, float fromTop) => new((x - size.X / 2) * TableLayout.AfterReading, size.Y / 2 - fromTop);
}
