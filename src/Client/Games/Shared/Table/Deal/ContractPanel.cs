using Quorzel.Interface;

namespace Quorzel;

/// <summary>A panel that tells what the hand is about. What it says stands side by side, as one reads.</summary>
sealed class ContractPanel : Row
{
    public ContractPanel(string name, StateWidget widget)
        : base(name, Theme.Space.BetweenTargets, Alignment.MiddleCenter)
    {
        Padding = new(Theme.Space.BetweenTargets, 0);
        Components.Add(Theme.Panel.Image(Theme.Radius.Panel));
        Components.Add(widget);
    }
}
