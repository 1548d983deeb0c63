using Quorzel.Interface;

namespace Quorzel;

/// <summary>A popup of the table itself: in the middle of its cloth, so narrow that hand and seats stay visible, and without a close button.</summary>
static class TablePopup
{
    public static PopupPanel Panel(string name)
    {
        var panel = new PopupPanel(name, icon: null, Theme.TablePopupWidth) { Transform = { AnchoredPosition = TableLayout.Current.Cloth.Middle } };
        panel.Corner.ActiveSelf = false;
        return panel;
    }

    public static SceneObject Title(string term) => PopupPanel.Line("Title", term, Theme.Headline2, Theme.BrassLight);

    public static SceneObject Text(string term) => PopupPanel.Line("Message", term, Theme.Body1, Theme.Ivory);
}
