using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ShareSheet>("ShareSheet")]

namespace Quorzel;

sealed class ShareSheetParameters
{
    public string Text { get; set; } = "";
}

/// <summary>Ways for a text out of the application. A desktop has no sheet of its own for it.</summary>
sealed class ShareSheet : PopupRenderer<ShareSheetParameters>, ITemplate
{
    public required Label Text { get; init; }

    public required SceneObject Messenger { get; init; }

    string text = "";

    public static SceneObject Build()
    {
        var label = Theme.Body1.Label(Theme.Ivory);
        var copy = new GenericButton("Copy") { Surface = Theme.Buttons.Green, Icon = "copy", Term = "share.copy" };
        var messenger = new GenericButton("Messenger") { Surface = Theme.Buttons.Outline, Icon = "chat", Term = "share.messenger" };
        var sheet = new ShareSheet { Text = label, Messenger = messenger };
        copy.Clicked.AddListener(sheet.Copy);
        messenger.Clicked.AddListener(sheet.Send);
        return new PopupPanel("ShareSheet", "share")
        {
            Components = { sheet },
            Children = { PopupPanel.Header("share"), PopupPanel.Field("Field", new SceneObject("Text") { Components = { label } }), copy, messenger },
        };
    }

    public override void OnPopupLoaded(ShareSheetParameters parameters)
    {
        text = parameters.Text;
        Layouts.Rebuild(Transform);
        RunTimeTextFixer.Fix(Text, text);
        Messenger.SetActive(Publisher.Current.Messenger != "");
    }

    void Copy()
    {
        GameHost.Current.Window.Clipboard = text;
        ToastMessage.ShowText(I18n.T("copied"));
    }

    void Send() => ShareSheetController.Sharing.ShareTextWhatsApp(text);
}
