using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The support desk of a desktop: pages to read. Nobody answers here, and the pages say so.</summary>
sealed class HelpPages : ISupportDesk
{
    public void Install(SupportConfiguration configuration) { }

    public void SetLanguage(string code) { }

    public void Login(SupportLogin player) { }

    public void RegisterPushToken(string token) { }

    public void HandlePush(IReadOnlyDictionary<string, string> data) { }

    public void RequestUnreadCount(Action<int> tell) => tell(0);

    public void ShowSection(string sectionPublishId, SupportConfiguration configuration) =>
        WebView.LoadUrl($"{QuorzelHandlers.GetDeepLink()}help/{sectionPublishId}", "");

    public void ShowAll(SupportConfiguration configuration) =>
        PopupsScheduler.Show(new BasePopup("help_center_popup") { TemplatePath = "HelpCenter/HelpPopUp" });
}
