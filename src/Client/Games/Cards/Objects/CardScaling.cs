using System.Numerics;

namespace Quorzel;

public sealed partial class CardScaling : Component
{
    /// <summary>What the card grows or shrinks towards. Its extents go by this.</summary>
    public Vector3 CurrentScale { get; private set; } = Vector3.One;

    /// <summary>What its stack gave it.</summary>
    public float CurrentScaleForStack { get; private set; }

    /// <summary>Layouts leave its scale alone.</summary>
    public bool IsCardFreeze { get; private set; }

    /// <summary>In units of the world.</summary>
    public float Width => 2.94f;

    public float Height => 4;

    public void FreezeScale(bool value) => IsCardFreeze = value;

    /// <param name="saveToStackScale">The stack gives it, and gets it back after a drag.</param>
    /// <param name="keepScale">Only the extents follow.</param>
    /// <param name="transitionSpeed">In units a second.</param>
    public void SetScale(float newScale, bool saveToStackScale, bool keepScale, float transitionSpeed) => NotYet.Say("Scaling cards");

    public void ForceSetScale(float newScale, float transitionSpeed) => NotYet.Say("Scaling cards");

    /// <summary>Hides the card at once; whoever shows it again must give a speed.</summary>
    public void SetScaleZero() => NotYet.Say("Scaling cards");
}
