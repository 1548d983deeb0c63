namespace Quorzel;

/// <summary>Has the button beside it open a web page.</summary>
public sealed class OpenLink : Component
{
    public string Url { get; set; } = "";

    public void OpenUrl()
    {
        if (Url != "")
            WebView.LoadUrl(Url, "");
    }

    protected override void WhenStarted() => Object.Get<Button>()?.Clicked.AddListener(OpenUrl);
}
