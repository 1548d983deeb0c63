using Quorzel.Interface;

namespace Quorzel;

/// <summary>A panel that tells what the hand is about. What it says stands side by side, as one reads.</summary>
sealed class ContractPanel : KitObject
{
    public ContractPanel(string name, StateWidget widget)
        : base(name)
    {
        Components.Add(Theme.Panel.Image(Theme.Radius.Panel));
        Components.Add(
            new HorizontalGroup
            {
                Alignment = Alignment.MiddleCenter,
                Padding = new(Theme.Space.BetweenTargets, 0),
                Spacing = Theme.Space.BetweenTargets,
            }
        );
        Components.Add(new ReadingOrder());
        Components.Add(widget);
    }
}
