namespace Quorzel.Engine;

sealed partial class LayoutSystem
{
    /// <summary>An object that sizes itself moves its siblings, so its root is laid out anew, at most this often.</summary>
    const int MostRepeats = 4;

    SceneObject? current;
    SceneObject? actor;
    bool actorSizesItself;
    bool again;

    /// <summary>Four passes: inputs across, set across, inputs down, set down.</summary>
    void LayOut(SceneObject root)
    {
        var outer = (current, actor, actorSizesItself, again);
        current = root;
        for (var repeat = 0; repeat < MostRepeats; repeat++)
        {
            again = false;
            Measure(root, Axis.Horizontal);
            Set(root, Axis.Horizontal);
            Measure(root, Axis.Vertical);
            Set(root, Axis.Vertical);
            if (!again)
                break;
        }
        (current, actor, actorSizesItself, again) = outer;
    }

    /// <summary>Children before their parents, for a group's wishes are made of theirs.</summary>
    static void Measure(SceneObject item, Axis axis)
    {
        if (!item.IsActive)
            return;
        if (Has<ILayoutGroup>(item))
        {
            for (var i = 0; i < item.ChildCount; i++)
                Measure(item.Children[i], axis);
        }
        foreach (var component in item.Components.Snapshot())
        {
            if (component is not ILayoutElement element || !component.IsActiveAndEnabled)
                continue;
            try
            {
                element.Measure(axis);
            }
            catch (Exception exception)
            {
                Guard.Report(exception, component);
            }
        }
    }

    /// <summary>Parents before their children; an object that sizes itself does so before it places its children.</summary>
    void Set(SceneObject item, Axis axis)
    {
        if (!item.IsActive)
            return;
        Set<ILayoutSelf>(item, axis);
        if (!Set<ILayoutGroup>(item, axis))
            return;
        for (var i = 0; i < item.ChildCount; i++)
            Set(item.Children[i], axis);
    }

    bool Set<T>(SceneObject item, Axis axis)
        where T : class, ILayoutController
    {
        var found = false;
        foreach (var component in item.Components.Snapshot())
        {
            if (component is not T controller || !component.IsActiveAndEnabled)
                continue;
            found = true;
            (actor, actorSizesItself) = (item, controller is ILayoutSelf);
            try
            {
                controller.SetLayout(axis);
            }
            catch (Exception exception)
            {
                Guard.Report(exception, component);
            }
            actor = null;
        }
        return found;
    }

    /// <summary>Notes that an object got another size, by hand or in a layout.</summary>
    public void Resized(SceneObject item)
    {
        var inGroup = IsInGroup(item);
        if (!inGroup && !Has<ILayoutController>(item))
            return;
        if (!IsRunning || !IsInCurrent(item))
            Mark(item);
        else if (inGroup && actorSizesItself && ReferenceEquals(actor, item))
        {
            if (ReferenceEquals(current, item))
                Mark(item.Parent!);
            else
                again = true;
        }
    }

    /// <summary>Notes that children came, went, moved, or were shown or hidden.</summary>
    public void ChildrenChanged(SceneObject? parent)
    {
        if (parent is not null && Has<ILayoutGroup>(parent))
            Mark(parent);
    }

    bool IsInCurrent(SceneObject item)
    {
        for (var at = item; ; at = at.Parent!)
        {
            if (ReferenceEquals(at, current))
                return true;
            if (!IsInGroup(at))
                return false;
        }
    }
}
