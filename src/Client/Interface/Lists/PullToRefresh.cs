namespace Quorzel.Interface;

/// <summary>Pulled down far enough and let go, the view beside it asks for news, and tells of it until they are there.</summary>
sealed class PullToRefresh : Component
{
    const float Way = 160,
        Height = 144,
        LoadingShare = 0.3f,
        AtRest = 1;
    const double Shortest = 0.4,
        Longest = 5;

    public required SceneObject Note { get; init; }
    public required StarLine Star { get; init; }
    public required Turning Turning { get; init; }
    public required LocalizedText Text { get; init; }

    ScrollView view = null!;
    float pulled;
    double began;
    bool isHeld,
        isOver;

    public UiEvent Pulled { get; set; } = new();

    public bool IsRefreshing { get; private set; }

    /// <param name="list">Has a <see cref="ScrollView"/>.</param>
    public static PullToRefresh Above(KitObject list)
    {
        var (star, text) = (new LoadingStar("Star") { Turning = { Enabled = false } }, new LocalizedText { Term = "lists.pull" });
        var note = new Row("PullToRefresh", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = new(0, Height),
            },
            Children =
            {
                star,
                new Words("Text", Theme.Body2, Theme.Mist, wraps: true) { Component = text },
            },
        };
        list.Children.Add(note);
        return list.Object.Add(
            new PullToRefresh
            {
                Note = note,
                Star = star.Line,
                Turning = star.Turning,
                Text = text,
            }
        );
    }

    /// <summary>What was asked for is there, or won't come.</summary>
    public void End() => isOver = true;

    protected override void WhenCreated()
    {
        view = Object.Get<ScrollView>()!;
        if (Object.Get<RecyclingList>() is { } list)
            list.Filled += End;
    }

    protected override void WhenDisabled() => Stop();

    protected override void LateStep()
    {
        if (IsRefreshing)
        {
            var passed = Time.SinceStart - began;
            if (passed > Longest || (isOver && passed > Shortest))
                Stop();
        }
        else if (isHeld && !view.IsDragging && pulled >= Way)
            Begin();
        else
            FollowPull();
        // It hangs above the content, and waits at the edge while that goes on.
        Note.Transform.AnchoredPosition = new(0, MathF.Max(0, Height + view.Content!.AnchoredPosition.Y));
    }

    /// <summary>The wheel may turn the content past its edge too, but pulls nothing.</summary>
    void FollowPull()
    {
        isHeld = view.IsDragging;
        pulled = MathF.Max(0, -view.Pulled.Y);
        Note.SetActive(pulled > AtRest && (isHeld || Note.ActiveSelf));
        if (!Note.ActiveSelf)
            return;
        Star.Share = pulled / Way;
        Text.Term = pulled >= Way ? "lists.release" : "lists.pull";
    }

    void Begin()
    {
        (IsRefreshing, isOver, began, pulled) = (true, false, Time.SinceStart, 0);
        view.StopMovement();
        view.RoomAbove = Height;
        Turning.Enabled = true;
        Star.Share = LoadingShare;
        Text.Term = "lists.loading";
        Pulled.Raise();
    }

    void Stop()
    {
        IsRefreshing = false;
        view.RoomAbove = 0;
        Turning.Enabled = false;
        Note.SetActive(false);
    }
}
