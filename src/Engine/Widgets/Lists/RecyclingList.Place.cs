using System.Numerics;

namespace Quorzel.Engine;

public abstract partial class RecyclingList<TParameters, THolder>
{
    /// <summary>Nearer than this to an end, the list is there.</summary>
    const float AtEdge = 1;

    /// <summary>In place of an item: an end of the list.</summary>
    const int Head = -1,
        Tail = -2;

    /// <summary>A glide passes over what is farther away, in heights of the view.</summary>
    const float LongestGlide = 3;

    (int Item, float Below) held;
    Tween? glide;

    float ViewHeight => View!.Viewport.Size.Y;

    /// <summary>How far the view's upper edge lies below the list's.</summary>
    float Scrolled
    {
        get => Content.AnchoredPosition.Y + (Parameters.OpensAtEnd ? Content.Size.Y - ViewHeight : 0);
        set => View!.Shift(value - Scrolled);
    }

    public override void ScrollTo(int index, float place = 0)
    {
        glide?.Kill();
        View?.StopMovement();
        // The way is known exactly once the rows there have been measured.
        for (var i = 0; i < 2 && index >= 0 && index < plan.Count; i++)
        {
            // Beyond the outermost items lies some room, which belongs to the ends.
            held =
                index == plan.Count - 1 && place == 1 ? (Tail, 0)
                : index == 0 && place == 0 ? (Head, 0)
                : (index, place * (ViewHeight - plan[index].Height));
            Show();
        }
    }

    public override Tween SmoothScrollTo(int index, double seconds = 0.5, float place = 0)
    {
        glide?.Kill();
        View!.StopMovement();
        var passed = 0f;
        if (MathF.Abs(Rest()) is var far && far > LongestGlide * ViewHeight)
            Move(Rest() * (1 - LongestGlide * ViewHeight / far));
        return glide = Tweens.To(this, static _ => 0f, (_, share) => Glide(share), 1, seconds).Unscaled();

        // Rows measured on the way move the end of it.
        float Rest() =>
            index < plan.Count
                ? Math.Clamp(plan[index].Top - place * (ViewHeight - plan[index].Height), 0, MathF.Max(0, plan.Height - ViewHeight))
                    - Scrolled
                : 0;

        void Glide(float share)
        {
            if (View!.IsDragging)
                glide!.Kill();
            else if (share > passed)
                Move(Rest() * (share - passed) / (1 - passed));
            passed = share;
        }

        void Move(float by) => Content.AnchoredPosition += new Vector2(0, by);
    }

    /// <summary>The list hangs by the end at which it opens.</summary>
    void HangContent(Transform content)
    {
        var edge = Parameters.OpensAtEnd ? 0 : 1;
        (content.AnchorMin, content.AnchorMax) = (content.AnchorMin with { Y = edge }, content.AnchorMax with { Y = edge });
        content.Pivot = content.Pivot with { Y = edge };
        content.AnchoredPosition = content.AnchoredPosition with { Y = 0 };
        held = (Parameters.OpensAtEnd ? Tail : Head, 0);
    }

    /// <summary>Notes what the player reads, which keeps its place in the view through the change that follows.</summary>
    /// <param name="itemsCome">New items are seen at once only at the end at which the list opens.</param>
    void Hold(bool itemsCome = false)
    {
        // While changes wait to be shown, what was read before them counts.
        if (isDue || plan.IsStale)
            return;
        var (isAtStart, isAtEnd) = (Scrolled <= AtEdge, Scrolled >= plan.Height - ViewHeight - AtEdge);
        var item =
            isAtEnd && (Parameters.OpensAtEnd || (!itemsCome && !isAtStart)) ? Tail
            : isAtStart && !Parameters.OpensAtEnd ? Head
            : FirstInView();
        held = (item, PlaceOf(item) - Scrolled);
    }

    /// <summary>The first item whose upper edge is seen, of those that have a row, or else whatever lies there.</summary>
    int FirstInView()
    {
        var (first, last) = plan.Between(Scrolled, Scrolled + ViewHeight);
        var inView = rows.FindAll(row => row.ItemIndex >= first && row.ItemIndex <= last);
        var row = inView.Find(row => plan[row.ItemIndex].Top >= Scrolled) ?? inView.FirstOrDefault();
        return row?.ItemIndex ?? Math.Min(first, plan.Count - 1);
    }

    float PlaceOf(int item) =>
        item switch
        {
            Head => 0,
            Tail => plan.Height - ViewHeight,
            _ => plan[item].Top,
        };
}
