using Quorzel.Interface;

namespace Quorzel;

/// <summary>A popup of the table that the player has to answer while his time runs: a bar for the time, a title, and the answers.</summary>
static class QuestionPopup
{
    const float BarInset = 24,
        BarHeight = 12;

    public static SceneObject Build(string name, string title, Component popup, params ReadOnlySpan<SceneObject> parts)
    {
        var panel = TablePopup.Panel(name);
        panel.Group.Padding = new(TablePopup.Inside);
        panel.Group.Spacing = TablePopup.Gap;
        panel.Object.GetOrAdd<PopupPlace>().IsQuestion = true;
        panel.Components.Add(popup);
        var rest = Rest();
        var bar = TimeLeft(rest);
        bar.Components.Add(new TimerPopupUI { timeImg = rest });
        panel.Children.Add(bar);
        panel.Children.Add(TablePopup.Title(title));
        panel.Children.Add(
            new SceneObject("Line")
            {
                Components =
                {
                    new Image { Color = Theme.Line, TakesRays = false },
                    new LayoutElement { MinHeight = Theme.Hairline },
                },
            }
        );
        foreach (var part in parts)
            panel.Children.Add(part);
        return panel;
    }

    /// <summary>Lies beside the last answers, in the cells that they leave free.</summary>
    public static SceneObject InLastCells(SceneObject part)
    {
        var side = I18n.IsCurrentLangRTL() ? 0 : 1;
        part.Transform.AnchorMin = part.Transform.AnchorMax = part.Transform.Pivot = new(side, 0);
        part.Transform.AnchoredPosition = new(side == 0 ? TablePopup.Inside : -TablePopup.Inside, TablePopup.Inside);
        part.Components.Add(new LayoutElement { IgnoresLayout = true });
        return part;
    }

    /// <summary>What is left of the time, as a part of <see cref="TimeLeft"/>.</summary>
    public static RoundedImage Rest() =>
        new()
        {
            Radius = Corners.Pill,
            FillFrom = I18n.IsCurrentLangRTL() ? Side.Right : Side.Left,
            TakesRays = false,
        };

    public static SceneObject TimeLeft(RoundedImage rest)
    {
        var bar = new SceneObject("Rest") { Components = { rest } };
        bar.Transform.Fill();
        var ground = new SceneObject("Bar")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { bar },
        };
        ground.Transform.Fill();
        ground.Transform.SizeDelta = new(-2 * BarInset, 0);
        return new SceneObject("TimeLeft") { Components = { new LayoutElement { MinHeight = BarHeight } }, Children = { ground } };
    }
}
