namespace Quorzel.Engine;

/// <summary>A component that decides how what lies on and below its object is drawn.</summary>
interface IDrawingScope
{
    void Enter(ref DrawingPlace place, DrawList list);
}

/// <summary>Where in the drawing order, and under which masks and groups, an object's graphics go.</summary>
struct DrawingPlace
{
    public SortBranch Group;
    public SortBranch? Canvas;
    public TransparencyGroup? Transparency;
    public Mask? Mask;
}

/// <summary>All active graphics from back to front, kept until the tree or an order changes.</summary>
sealed class DrawList
{
    readonly List<SortUnit> units = [];
    List<DrawItem> previous = [];
    int version;

    public SortBranch Root { get; } = new();
    public List<DrawItem> Items { get; private set; } = [];
    public List<TransparencyGroup> Transparencies { get; } = [];
    public List<Mask> Masks { get; } = [];
    public SpriteMasks SpriteMasks { get; } = new();

    public bool IsStale { get; set; } = true;

    public bool DepthHasChanged()
    {
        var changed = false;
        foreach (var unit in units)
            changed |= unit.DepthHasChanged();
        return changed;
    }

    /// <summary>Sorts anew; what went or changed its place is damaged, for the rest nothing needs to be painted.</summary>
    public void Rebuild(List<Scene> scenes, Damage damage)
    {
        IsStale = false;
        version++;
        (Items, previous) = (previous, Items);
        units.Clear();
        Items.Clear();
        Transparencies.Clear();
        Masks.Clear();
        SpriteMasks.Clear();
        Root.Clear();
        foreach (var scene in scenes)
        {
            foreach (var root in scene.Items)
                Visit(root, new DrawingPlace { Group = Root });
        }
        Root.Flatten(Items);
        Compare(damage);
    }

    public void Add(SortBranch branch, ISorted sortedBy, Transform at, SortBranch to)
    {
        branch.Clear();
        Add((SortUnit)branch, sortedBy, at, to);
    }

    void Compare(Damage damage)
    {
        var highest = -1;
        for (var i = 0; i < Items.Count; i++)
        {
            var item = Items[i];
            // Of any two that changed sides, the one now drawn later comes from further down.
            if (item.Index >= 0 && item.Index < highest)
                damage.Add(item.Bounds);
            highest = Math.Max(highest, item.Index);
            (item.Index, item.List) = (i, version);
        }
        foreach (var item in previous)
        {
            if (item.List != version)
                item.Leave(damage);
        }
        previous.Clear();
    }

    void Add(SortUnit unit, ISorted? sortedBy, Transform at, SortBranch to)
    {
        unit.Place(sortedBy, at, units.Count);
        units.Add(unit);
        to.Add(unit);
    }

    void Visit(SceneObject item, DrawingPlace place)
    {
        if (!item.IsActive)
            return;
        var components = item.Components.Snapshot();
        foreach (var component in components)
        {
            if (component is IDrawingScope scope && component.Stage == Stage.Enabled)
                scope.Enter(ref place, this);
        }
        foreach (var component in components)
        {
            if (component is Graphic graphic && component.Stage == Stage.Enabled)
                Add(graphic, place);
        }
        // A mask leaves the graphics of its own object whole.
        foreach (var component in components)
        {
            if (component is Mask mask && component.Stage == Stage.Enabled)
            {
                mask.Enter(place.Mask);
                Masks.Add(mask);
                place.Mask = mask;
            }
        }
        foreach (var child in item.Children)
            Visit(child, place);
    }

    void Add(Graphic graphic, in DrawingPlace place)
    {
        var item = graphic.Item;
        item.Enter(place);
        if (graphic is SpriteMask spriteMask)
        {
            SpriteMasks.Add(spriteMask);
            return;
        }
        if (place.Canvas is { } canvas && !graphic.HasOwnOrder)
            canvas.Add(item);
        else
            Add(item, graphic as ISorted, graphic.Transform, place.Group);
    }
}
