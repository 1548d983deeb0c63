using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The sum of the melds on older tables, in its place there.</summary>
static class OlderMeldPanel
{
    public static SceneObject Build()
    {
        var panel = SumUI.Build(static () => PopupsScheduler.Show(new BasePopup(GoDownPopUp.Id) { TemplatePath = GoDownPopUp.Path }));
        panel.Transform.AnchoredPosition = MeldLayout.Current.Panel.Middle;
        return panel;
    }
}
