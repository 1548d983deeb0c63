using System.Numerics;

namespace Quorzel;

/// <summary>An area between its first four children: its left, right, top and bottom. The edges are outside.</summary>
public sealed class Markers : Component
{
    public Vector3 GetLeftMarker() => Marker(0);

    public Vector3 GetRightMarker() => Marker(1);

    public Vector3 GetTopMarker() => Marker(2);

    public Vector3 GetBottomMarker() => Marker(3);

    public bool InBounds(Vector3 position) => InBoundsX(position) && InBoundsY(position);

    public bool InBoundsX(Vector3 position) => GetLeftMarker().X < position.X && position.X < GetRightMarker().X;

    public bool InBoundsY(Vector3 position) => GetBottomMarker().Y < position.Y && position.Y < GetTopMarker().Y;

    public float GetWidth() => Vector3.Distance(GetLeftMarker(), GetRightMarker());

    public float GetHeight() => Vector3.Distance(GetTopMarker(), GetBottomMarker());

    /// <summary>Sharing an edge is enough.</summary>
    public bool isTouching(Markers other) =>
        GetLeftMarker().X <= other.GetRightMarker().X
        && GetRightMarker().X >= other.GetLeftMarker().X
        && GetBottomMarker().Y <= other.GetTopMarker().Y
        && GetTopMarker().Y >= other.GetBottomMarker().Y;

    Vector3 Marker(int index) => index < Object.ChildCount ? Object.Children[index].Transform.Position : Vector3.Zero;
}
