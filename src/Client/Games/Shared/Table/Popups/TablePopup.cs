using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A popup of the table itself: in the middle of its cloth, so narrow that hand and seats stay visible, and without a close button.</summary>
static class TablePopup
{
    const float WideScale = 0.75f;

    /// <summary>Makes a high popup smaller where the table lies wide. It must open without an animation of its size.</summary>
    public static void FitToTable(Transform popup)
    {
        if (LocalConsts.landscapeScenes.Contains(OurSceneManager.GetActiveScene()))
            popup.LocalScale = new(WideScale);
    }

    public static PopupPanel Panel(string name)
    {
        var panel = new PopupPanel(name, icon: null, Theme.TablePopupWidth) { Transform = { AnchoredPosition = TableLayout.Current.Cloth.Middle } };
        panel.Corner.ActiveSelf = false;
        return panel;
    }

    public static SceneObject Title(string term) => PopupPanel.Line("Title", term, Theme.Headline2, Theme.BrassLight);

    public static SceneObject Text(string term) => PopupPanel.Line("Message", term, Theme.Body1, Theme.Ivory);
}
