using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// An object's place. Elements of the interface have a rectangle, placed by anchors in the parent's rectangle;
/// for an object in the world that rectangle is empty, and the anchored position is the plain local one.
/// One world space holds them all; y points up, and a greater z lies farther from the camera.
/// </summary>
public sealed partial class Transform
{
    readonly SceneObject owner;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world;
    bool worldIsStale = true;

    internal Transform(SceneObject owner) => this.owner = owner;

    public SceneObject Object => owner;

    public Transform? Parent => owner.Parent?.Transform;

    /// <summary>Counts the changes of the world matrix or the rectangle, so that others can keep what they derive from it.</summary>
    public int Version { get; private set; }

    /// <summary>Position of the pivot, counted from the parent's pivot.</summary>
    public Vector3 LocalPosition
    {
        get => new(AnchorPoint() + anchoredPosition, depth);
        set
        {
            var anchored = new Vector2(value.X, value.Y) - AnchorPoint();
            if (anchored == anchoredPosition && value.Z == depth)
                return;
            anchoredPosition = anchored;
            depth = value.Z;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = value;
            Invalidate();
        }
    }

    /// <summary>Turn in the plane of the screen, in degrees, counter-clockwise.</summary>
    public float Angle
    {
        get => EulerAngles.Z;
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(value));
    }

    /// <summary>Turns about x, y and z in degrees, each from 0 up to 360, applied in the order z, x, y.</summary>
    public Vector3 EulerAngles
    {
        get => Rotations.ToEuler(localRotation);
        set => LocalRotation = Rotations.FromEuler(value);
    }

    /// <summary>A scale of −1 mirrors all that lies below, text and hit tests included.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            Invalidate();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? Quaternion.Normalize(parent.Rotation * localRotation) : localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value) : value;
    }

    /// <summary>Scale as seen in the world, exact unless a parent is scaled unevenly and turned.</summary>
    public Vector3 LossyScale => Parent is { } parent ? parent.LossyScale * localScale : localScale;

    /// <summary>Takes points of this transform to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (worldIsStale)
            {
                world = Local;
                if (Parent is { } parent)
                    world *= parent.World;
                worldIsStale = false;
            }
            return world;
        }
    }

    /// <summary>The flat part of <see cref="World"/>, which decides what is seen and hit where.</summary>
    internal Matrix3x2 Plane
    {
        get
        {
            var matrix = World;
            return new(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
        }
    }

    Matrix4x4 Local
    {
        get
        {
            var local = localRotation.IsIdentity ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(localRotation);
            local.M11 *= localScale.X;
            local.M12 *= localScale.X;
            local.M13 *= localScale.X;
            local.M21 *= localScale.Y;
            local.M22 *= localScale.Y;
            local.M23 *= localScale.Y;
            local.M31 *= localScale.Z;
            local.M32 *= localScale.Z;
            local.M33 *= localScale.Z;
            local.Translation = LocalPosition;
            return local;
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, World);

    /// <summary>The local point seen at a world point. A flat depth scale of 0 is normal; flat width or height gives 0 there.</summary>
    public Vector3 ToLocal(Vector3 worldPoint)
    {
        var matrix = World;
        if (Matrix4x4.Invert(matrix, out var inverse))
            return Vector3.Transform(worldPoint, inverse);
        return Matrix3x2.Invert(Plane, out var flat) ? new(Vector2.Transform(new(worldPoint.X, worldPoint.Y), flat), 0) : Vector3.Zero;
    }

    public void SetPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>After a change of parent: keeps the given world pose, or else the stored numbers.</summary>
    internal void ParentChanged(Matrix4x4? pose)
    {
        RectChanged();
        if (pose is not { } wanted)
            return;
        if (Parent is { } parent)
        {
            if (!Matrix4x4.Invert(parent.World, out var inverse))
            {
                Position = wanted.Translation;
                return;
            }
            wanted *= inverse;
        }
        // What is scaled to nothing has no turn of its own to be read back.
        if (Matrix4x4.Decompose(wanted, out var scale, out var rotation, out var position) && scale is { X: not 0, Y: not 0 })
            (localScale, localRotation) = (scale, rotation);
        Invalidate();
        LocalPosition = position;
    }

    internal void CopyFrom(Transform other)
    {
        (localRotation, localScale) = (other.localRotation, other.localScale);
        (anchorMin, anchorMax, pivot) = (other.anchorMin, other.anchorMax, other.pivot);
        (anchoredPosition, sizeDelta, depth) = (other.anchoredPosition, other.sizeDelta, other.depth);
        RectChanged();
    }

    void Invalidate()
    {
        GameHost.MarkChanged();
        Stale();
    }

    void Stale()
    {
        Version++;
        // Whoever is stale has stale children already: reading a child's matrix refreshes its parents'.
        if (worldIsStale)
            return;
        worldIsStale = true;
        foreach (var child in owner.Children)
            child.Transform.Stale();
    }
}
