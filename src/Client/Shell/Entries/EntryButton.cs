using Quorzel.Interface;

namespace Quorzel;

/// <summary>A button in a hub, which gives it its face.</summary>
public abstract class EntryButton : HubEntry
{
    Badge? badge;

    /// <summary>The name of a picture in "Icons/".</summary>
    public abstract string Icon { get; }

    /// <summary>The term of its word.</summary>
    public virtual string Term => "";

    /// <summary>How many things wait behind it.</summary>
    public virtual int Count => 0;

    /// <summary>None before its hub has made one, and for those that a hub leaves out.</summary>
    internal SceneObject? Face { get; private set; }

    public abstract void Press();

    /// <summary>It is seen, or is looked at again: whoever shows something of its own draws that.</summary>
    public virtual void Change() { }

    /// <summary>Something of its own to show, such as a switch or a ring of progress. Each hub says where that stands.</summary>
    public virtual SceneObject? Build() => null;

    internal void StandOn(PressableObject face)
    {
        Face = face;
        face.Clicked.Add(Press);
    }

    internal void Show(bool isShown)
    {
        if (Face.OrNull() is not { } face)
            return;
        face.SetActive(isShown);
        if (!isShown)
            return;
        if (badge is null && Count > 0)
            face.Children.Add(badge = new Badge());
        if (badge is not null)
            badge.Component.Count = Count;
        Change();
    }
}
