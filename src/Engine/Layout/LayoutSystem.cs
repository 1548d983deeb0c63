namespace Quorzel.Engine;

/// <summary>
/// Knows which rectangles wait for a layout and lays out their roots: a root is the topmost object that is
/// reached through groups alone, for there no size depends on anything further up.
/// </summary>
sealed partial class LayoutSystem
{
    /// <summary>One layout can resize what lies in another's care. Whatever is not settled after this many rounds waits a frame.</summary>
    const int MostRounds = 8;

    readonly List<Canvas> canvases = [];
    readonly List<ILayoutObserver> observers = [];
    HashSet<SceneObject> waiting = [],
        taken = [];
    List<(int Depth, SceneObject Root)> roots = [];

    public bool IsRunning { get; private set; }

    public bool HasWork => waiting.Count > 0 || observers.Count > 0;

    public void Mark(SceneObject item)
    {
        if (waiting.Add(item))
            GameHost.MarkChanged();
    }

    public void Observe(ILayoutObserver observer)
    {
        if (!observers.Contains(observer))
            observers.Add(observer);
        GameHost.MarkChanged();
    }

    public void StopObserving(ILayoutObserver observer) => observers.Remove(observer);

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        canvas.FitView();
    }

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>Brings the canvases in line with what the camera shows.</summary>
    public void FitCanvases()
    {
        // Who is told of a new size may open or close others. From the end, none is passed over.
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (i < canvases.Count)
                canvases[i].FitView();
        }
    }

    /// <summary>Lays out all that waits.</summary>
    public void Run()
    {
        if (IsRunning)
            return;
        FitCanvases();
        if (!HasWork)
            return;
        var told = observers.Count > 0 ? observers.ToArray() : [];
        observers.Clear();
        foreach (var observer in told)
            Guard.Run(static item => item.BeforeLayout(), observer);
        Settle(below: null);
        foreach (var observer in told)
            Guard.Run(static item => item.AfterLayout(), observer);
    }

    /// <summary>Lays out one object now, and then what waits below it.</summary>
    public void Rebuild(SceneObject item)
    {
        if (!item.IsAlive || !item.IsActive)
            return;
        waiting.Remove(item);
        var outer = IsRunning;
        IsRunning = true;
        LayOut(item);
        IsRunning = outer;
        if (!outer)
            Settle(below: item);
    }

    void Settle(SceneObject? below)
    {
        IsRunning = true;
        for (var round = 0; round < MostRounds && TakeRoots(below); round++)
        {
            foreach (var (_, root) in roots)
            {
                if (root.IsAlive && root.IsActive)
                    LayOut(root);
            }
        }
        IsRunning = false;
    }

    /// <summary>Turns what waits into the roots to lay out, parents first.</summary>
    bool TakeRoots(SceneObject? below)
    {
        roots.Clear();
        if (waiting.Count == 0)
            return false;
        (waiting, taken) = (taken, waiting);
        foreach (var item in taken)
        {
            if (below is not null && !item.IsChildOf(below))
                waiting.Add(item);
            else if (item.IsAlive && item.IsActive && RootOf(item, below) is { } root && !Holds(root))
                roots.Add((DepthOf(root), root));
        }
        taken.Clear();
        roots.Sort(static (one, other) => one.Depth.CompareTo(other.Depth));
        return roots.Count > 0;
    }

    bool Holds(SceneObject root)
    {
        foreach (var known in roots)
        {
            if (ReferenceEquals(known.Root, root))
                return true;
        }
        return false;
    }

    static SceneObject? RootOf(SceneObject item, SceneObject? below)
    {
        var root = item;
        while (!ReferenceEquals(root, below) && IsInGroup(root))
            root = root.Parent!;
        return Has<ILayoutController>(root) ? root : null;
    }

    static int DepthOf(SceneObject item)
    {
        var depth = 0;
        for (var at = item.Parent; at is not null; at = at.Parent)
            depth++;
        return depth;
    }

    static bool IsInGroup(SceneObject item) => item.Parent is { } parent && Has<ILayoutGroup>(parent);

    static bool Has<T>(SceneObject item)
        where T : class
    {
        foreach (var component in item.Components.Snapshot())
        {
            if (component is T && component.IsActiveAndEnabled)
                return true;
        }
        return false;
    }
}
