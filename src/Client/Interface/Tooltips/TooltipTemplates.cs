/*
 * Registers one template for each TooltipDir, and leaves the building to Bubble.Tooltip.
 * TooltipCreator loads "Tooltip/" followed by the side's name, so a path and its enum member must
 * be renamed together, or the lookup fails.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.TooltipTop>("Tooltip/TooltipTop")]
[assembly: Template<Quorzel.TooltipBottom>("Tooltip/TooltipBottom")]
[assembly: Template<Quorzel.TooltipRight>("Tooltip/TooltipRight")]
[assembly: Template<Quorzel.TooltipLeft>("Tooltip/TooltipLeft")]

namespace Quorzel;

sealed class TooltipTop : ITemplate
{
    public static SceneObject Build() => Bubble.Tooltip(TooltipDir.TooltipTop);
}

sealed class TooltipBottom : ITemplate
{
    public static SceneObject Build() => Bubble.Tooltip(TooltipDir.TooltipBottom);
}

sealed class TooltipRight : ITemplate
{
    public static SceneObject Build() => Bubble.Tooltip(TooltipDir.TooltipRight);
}

sealed class TooltipLeft : ITemplate
{
    public static SceneObject Build() => Bubble.Tooltip(TooltipDir.TooltipLeft);
}
