/*
 * Checks which web pages the client lays out itself and which it leaves to the browser. The help
 * sections come from a local server; the other tests use an OnlineHost, with a scripted answer
 * where the content matters. A page shows its choice by making either Reading or Elsewhere active.
 */
using Quorzel.Client.Tests.Connection;
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Support;

public class WebViewTests
{
    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public async Task Help_leads_to_pages_that_are_read_here(string language)
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        foreach (var section in new[] { 15, 16, 17, 19, 20, 21, 22, 24, 26, 27, 29 })
        {
            HelpshiftHelper.ShowHelpshiftSection($"{section}");
            host.Until(() => Scenes.FindAll<WebPage>().Any(page => page.Reading.IsActive), $"page {section}");
            Assert.NotEqual("", Scenes.FindAll<WebPage>().Single().NewsText.Text);
            LightBox.Dismiss();
            // The next round calls Single, which would throw if the old page were still there
            // beside the new one.
            host.Until(() => !Scenes.FindAll<WebPage>().Any(), "the page to close");
        }
    }

    [Fact]
    public void A_page_of_others_is_left_to_the_browser_and_a_file_to_nobody()
    {
        using var online = new OnlineHost();
        Assert.Null(WebView.LoadUrl("file:///etc/passwd", ""));
        var page = WebView.LoadUrl("https://elsewhere.com/news?id=1", "News")!;
        // The first page is still open here, and no second one is given.
        Assert.Null(WebView.LoadUrl("https://elsewhere.com/2", ""));
        Assert.False(page.Reading.IsActive);
        online.Host.Click("Copy");
        // Copy and Open must both hand on the whole address, query included.
        Assert.Equal("https://elsewhere.com/news?id=1", online.Host.Window.Clipboard);
        online.Host.Click("Open");
        Assert.Equal("https://elsewhere.com/news?id=1", ((ScriptedDevice)online.Host.Engine.Platform.Device).Opened.Single().AbsoluteUri);
    }

    [Theory]
    [InlineData(3_000, true)]
    [InlineData(15_000_000, false)]
    public void A_page_too_long_to_be_laid_out_is_left_to_the_browser(int length, bool isRead)
    {
        using var online = new OnlineHost();
        // The sentence has 13 characters, so 3,000 gives 230 repetitions with 2,990 characters,
        // and 15,000,000 gives 14,999,998.
        var text = string.Concat(Enumerable.Repeat("Draw a card. ", length / 13));
        ((ScriptedWeb)online.Host.Engine.Platform.Web).Answer = _ =>
            ScriptedWeb.Text(text) with
            {
                Headers = [new("Content-Type", "text/plain")],
            };
        // Lies under the application's own address, so only the length decides between reading and
        // the browser.
        var page = WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "rules/Basra", "Rules")!;
        online.Host.Until(() => page.Reading.IsActive || page.Elsewhere.IsActive, "the page");
        Assert.Equal(isRead, page.Reading.IsActive);
    }
}
