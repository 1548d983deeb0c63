using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// Keeps all that is seen in drawing order, and paints only where the picture has changed. The window's surface
/// holds the rest from frame to frame.
/// </summary>
sealed class Renderer : IDisposable
{
    /// <summary>Frames after which nothing more is expected to move.</summary>
    const int Rests = 60;

    readonly DrawList list = new();
    readonly Damage damage = new();
    View view;
    bool isForgotten = true;
    int stillFrames = Rests;
    SKColor background = SKColors.Black;

    public SKColor Background
    {
        get => background;
        set
        {
            background = value;
            ForgetPicture();
            GameHost.MarkChanged();
        }
    }

    public SeenPictures Pictures { get; } = new();
    public TurnedPictures Turned { get; }

    public Renderer() => Turned = new TurnedPictures(Pictures);

    /// <summary>Graphics painted in the last frame, one that was painted in two parts twice.</summary>
    public int Painted { get; private set; }

    /// <summary>All active graphics from back to front, as the tree is now.</summary>
    public IReadOnlyList<DrawItem> InOrder
    {
        get
        {
            Sort();
            return list.Items;
        }
    }

    public void TreeChanged() => list.IsStale = true;

    public void OrderChanged()
    {
        list.IsStale = true;
        GameHost.MarkChanged();
    }

    /// <summary>Instead of drawing, where nothing has changed.</summary>
    public void Rest()
    {
        if (++stillFrames == Rests)
            PixelMemory.Rest();
    }

    /// <summary>The window no longer shows what was drawn last.</summary>
    public void ForgetPicture() => isForgotten = true;

    /// <summary>Lets go of what was made from pictures that are no more. A screen that rests draws nothing, so nothing would age.</summary>
    public void ForgetOrphans()
    {
        Pictures.ForgetOrphans();
        Turned.ForgetOrphans();
    }

    public void Draw(IWindow window)
    {
        if (!Refresh(window))
            GameHost.MarkChanged();
        Painted = 0;
        if (damage.Count == 0)
            return;
        stillFrames = 0;
        var canvas = window.BeginDraw().Canvas;
        for (var i = 0; i < damage.Count; i++)
            Paint(canvas, damage[i]);
        Pictures.Age();
        Turned.Age();
        window.Present(damage.All);
        damage.Clear();
    }

    /// <summary>Paints everything inside a part of the window, apart from one subtree.</summary>
    public void Paint(SKCanvas canvas, SKRectI area, SceneObject? without = null)
    {
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area);
        canvas.DrawColor(background, SKBlendMode.Src);
        var depth = canvas.SaveCount;
        Mask? mask = null;
        for (var i = without is null ? LowestSeen(area) : 0; i < list.Items.Count; i++)
        {
            var item = list.Items[i];
            if (
                !item.Bounds.IntersectsWith(area)
                || item.Graphic == null
                || (without is not null && item.Graphic.Object.IsChildOf(without))
            )
                continue;
            if (!ReferenceEquals(item.Mask, mask))
            {
                SwitchMask(canvas, mask, item.Mask);
                mask = item.Mask;
                depth = canvas.SaveCount;
            }
            Painted++;
            try
            {
                if (item.IsOutsideMasks)
                    list.SpriteMasks.PaintOutside(canvas, item);
                else
                    item.Paint(canvas);
            }
            catch (Exception exception)
            {
                canvas.RestoreToCount(depth);
                Guard.Report(exception, item.Graphic);
            }
        }
        SwitchMask(canvas, mask, null);
        canvas.Restore();
    }

    /// <summary>Brings order, places and damage up to date. False while something has yet to come to rest.</summary>
    public bool Refresh(IWindow window)
    {
        Sort();
        var now = View.Of(window);
        var isNew = isForgotten || now != view;
        view = now;
        foreach (var group in list.Transparencies)
            group.Refresh();
        foreach (var mask in list.Masks)
            mask.Refresh(view, isNew);
        var isResting = list.SpriteMasks.Refresh(view, isNew);
        foreach (var item in list.Items)
            isResting &= item.Refresh(view, isNew || (list.SpriteMasks.HaveChanged && item.IsOutsideMasks), damage);
        if (isNew)
        {
            damage.Clear();
            damage.Add(view.Window);
        }
        isForgotten = false;
        return isResting;
    }

    public void Dispose()
    {
        Turned.Dispose();
        Pictures.Dispose();
    }

    /// <summary>A popup that fills the window hides whole screens.</summary>
    int LowestSeen(SKRectI area)
    {
        var lowest = list.Items.Count - 1;
        while (lowest > 0 && !list.Items[lowest].Hides(area))
            lowest--;
        return Math.Max(0, lowest);
    }

    void Sort()
    {
        if (list.IsStale || list.DepthHasChanged())
            list.Rebuild(GameHost.Current.SceneLoader.Loaded, damage);
    }

    /// <summary>Leaves the masks that the next graphic is not under and enters those that it is.</summary>
    static void SwitchMask(SKCanvas canvas, Mask? from, Mask? to)
    {
        for (; from is not null && !IsAround(from, to); from = from.Outer)
            from.End(canvas);
        Begin(canvas, to, from);
    }

    static void Begin(SKCanvas canvas, Mask? mask, Mask? until)
    {
        if (ReferenceEquals(mask, until))
            return;
        Begin(canvas, mask!.Outer, until);
        mask.Begin(canvas);
    }

    static bool IsAround(Mask outer, Mask? mask)
    {
        for (; mask is not null; mask = mask.Outer)
        {
            if (ReferenceEquals(mask, outer))
                return true;
        }
        return false;
    }
}
