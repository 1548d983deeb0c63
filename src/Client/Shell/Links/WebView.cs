using Quorzel.Interface;

[assembly: Template<Quorzel.WebPage>("QuorzelWebView")]

namespace Quorzel;

public static class WebView
{
    /// <summary>Shows a web page in a light box. None for what is no web page, and while another one is open.</summary>
    public static WebPage? LoadUrl(string? url, string title)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Warning("An address that is no web page was not opened");
            return null;
        }
        if (LightBox.ShowLightBoxAndReturn("QuorzelWebView")?.GetInChildren<WebPage>(includeInactive: true) is not { } page)
            return null;
        page.Object.Parent!.Get<Image>()!.Color = Theme.Scrim;
        page.Load(address, title);
        return page;
    }
}

/// <summary>A page of ours that is plain text, to be read here. Any other is left to the browser.</summary>
public sealed class WebPage : Component, ITemplate
{
    const float Width = 1000,
        LeastHeight = 300;

    /// <summary>What title, margins and the star leave of the screen.</summary>
    float MostHeight => Object.Parent!.Transform.Size.Y - 540;

    /// <summary>The longest rules have a tenth of it. A larger page would stop the window while its lines are broken.</summary>
    const int MostBytes = 256 << 10;

    /// <summary>None until it is told what to show.</summary>
    public Uri? Url { get; private set; }

    public required Label NewsText { get; init; }

    /// <summary>In the panel's star.</summary>
    public required Image Icon { get; init; }
    public required Transform Content { get; init; }
    public required LayoutElement Room { get; init; }
    public required Label Address { get; init; }
    public required SceneObject Reading { get; init; }
    public required SceneObject Elsewhere { get; init; }
    public required SceneObject LoadingCircle { get; init; }

    public static SceneObject Build()
    {
        var content = new Column("Content", Theme.Space.BetweenTargets)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Padding = new(Theme.Space.Step, Theme.Space.Inside),
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        var room = new LayoutElement { PreferredHeight = LeastHeight };
        var reading = new SceneObject("Reading")
        {
            ActiveSelf = false,
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new RectangleMask(),
                new ScrollView { Content = content.Transform, Horizontal = false },
                room,
            },
            Children = { content },
        };
        var (address, title) = (Theme.Body1.Label(Theme.Ivory), Theme.Headline1.Label(Theme.BrassLight));
        var (open, copy) = (
            new GenericButton("Open") { Surface = Theme.Buttons.Green, Term = "page.open" },
            new GenericButton("Copy") { Surface = Theme.Buttons.Outline, Term = "page.copy" }
        );
        var elsewhere = new Column("Elsewhere", Theme.Space.InsideWide)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children =
            {
                PopupPanel.Field("Address", new SceneObject("Text") { Components = { address } }),
                PopupPanel.Buttons(open, copy),
            },
        };
        var loading = new LoadingStar("LoadingCircle");
        var panel = new PopupPanel("QuorzelWebView", "info", Width);
        var page = new WebPage
        {
            NewsText = title,
            Icon = panel.Icon!.Image,
            Content = content.Transform,
            Room = room,
            Address = address,
            Reading = reading,
            Elsewhere = elsewhere,
            LoadingCircle = loading,
        };
        open.Clicked.Add(page.OpenOutside);
        copy.Clicked.Add(page.Copy);
        panel.Components.Add(page);
        foreach (
            var part in (SceneObject[])
                [
                    new("NewsText") { Components = { title, new OurTextFixer() } },
                    new("Line")
                    {
                        Components =
                        {
                            new Image { Color = Theme.Line, TakesRays = false },
                            new LayoutElement { MinHeight = Theme.Hairline },
                        },
                    },
                    new("Waiting") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { loading } },
                    reading,
                    elsewhere,
                ]
        )
            panel.Children.Add(part);
        return panel;
    }

    public void Load(Uri url, string title)
    {
        Url = url;
        Entitle(title);
        Icon.Sprite = Interface.Icon.Load(
            url.AbsolutePath.Contains("rules", StringComparison.Ordinal) ? "rules"
            : url.AbsolutePath.EndsWith("news", StringComparison.Ordinal) ? "news"
            : "info"
        );
        if (url.AbsoluteUri.StartsWith(QuorzelHandlers.GetDeepLink(), StringComparison.Ordinal))
            Read(url, title).Forget();
        else
            Show(null);
    }

    /// <summary>As high as its text, if the window has the room.</summary>
    protected override void LateStep() => Room.PreferredHeight = Math.Clamp(Content.Rect.Height, LeastHeight, MostHeight);

    async Task Read(Uri address, string title)
    {
        var answer = await GameHost.Current.Platform.Web.Send(new WebRequest("GET", address) { MostBytes = MostBytes });
        if (this == null)
            return;
        var isText =
            answer.IsSuccess
            && answer.Headers.Any(header =>
                header.Key.Equals("Content-Type", StringComparison.OrdinalIgnoreCase)
                && header.Value.StartsWith("text/plain", StringComparison.OrdinalIgnoreCase)
            );
        var text = isText ? answer.Text.ReplaceLineEndings("\n").Trim() : null;
        // The first line of a page is its title.
        if (text?.Split("\n", 2) is [var first, var rest] && (title == "" || I18n.Ours(first.Trim()) == title))
        {
            Entitle(first);
            text = rest.Trim();
        }
        Show(text);
    }

    void Entitle(string title)
    {
        NewsText.Text = title;
        NewsText.Object.SetActive(title != "");
    }

    /// <param name="text">None leaves the page to the browser.</param>
    void Show(string? text)
    {
        LoadingCircle.Parent!.SetActive(false);
        Reading.SetActive(text is not null);
        Elsewhere.SetActive(text is null);
        foreach (var line in PageText.Set(text ?? "", Width - 2 * (Theme.Space.InsideWide + Theme.Space.Step)))
            Content.Object.Children.Add(line);
        Address.Text = Log.Concealed(Url!.Host + Url.AbsolutePath);
        if (text is null && NewsText.Text == "")
            Entitle(Url.Host);
    }

    void OpenOutside() => SystemBrowser.Open(Url?.AbsoluteUri);

    void Copy()
    {
        GameHost.Current.Window.Clipboard = Url!.AbsoluteUri;
        ToastMessage.ShowText(I18n.T("page.copied"));
    }
}
