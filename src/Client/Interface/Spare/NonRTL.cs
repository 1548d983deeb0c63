using System.Numerics;

namespace Quorzel;

/// <summary>Keeps its object as it was laid out inside a screen that is turned round.</summary>
public sealed class NonRTL : Component
{
    public void Reverse()
    {
        if (!I18n.IsCurrentLangRTL())
        {
            Transform.LocalScale = Vector3.One;
            return;
        }
        Transform.LocalScale = new(-1, 1, 1);
        foreach (var label in Object.GetAllInChildren<Label>())
            label.Transform.LocalScale = Vector3.One;
    }

    protected override void WhenCreated() => Reverse();
}
