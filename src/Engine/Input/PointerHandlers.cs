namespace Quorzel.Engine;

// A component answers the pointer by implementing these. Each kind of event goes to the nearest object, from the
// one under the pointer upwards, that has a component for it, and there to all of its components that do.

/// <summary>Takes presses. The release comes to whoever took the press, wherever the pointer is by then.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer) { }

    void OnPointerUp(PointerEvent pointer) { }
}

/// <summary>Takes clicks: a press and a release on the same object that nobody turned into a drag.</summary>
public interface IClickHandler
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Takes drags. A press on something else below, such as a button in a list, ends when the drag begins.</summary>
public interface IDragHandler
{
    /// <summary>The pointer went down and may begin to drag.</summary>
    void OnInitializePotentialDrag(PointerEvent pointer) { }

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer) { }
}

/// <summary>Takes turns of the wheel.</summary>
public interface IScrollHandler
{
    void OnScroll(PointerEvent pointer);
}

/// <summary>Learns that the pointer is over the object or something below it. A lifted finger leaves too.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent pointer) { }

    void OnPointerExit(PointerEvent pointer) { }
}

/// <summary>Can be the one selected object of the interface, as a text field is while it takes the keys.</summary>
public interface ISelectHandler
{
    void OnSelect() { }

    void OnDeselect() { }
}
