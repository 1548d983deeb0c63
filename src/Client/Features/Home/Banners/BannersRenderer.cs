using System.Text.RegularExpressions;
using Quorzel.Interface;

namespace Quorzel.Home;

/// <summary>A strip of banners that turns its pages by itself, to the last and back again.</summary>
sealed partial class BannersRenderer : Component
{
    const double TimePerPage = 4;

    public required PagedScrollView horizontalScrollSnap { get; init; }
    public required PageMarks dots { get; init; }

    readonly List<BannerUI> bannerObjects = [];
    bool goingForward = true;

    protected override void WhenCreated()
    {
        RenderHomeBanner();
        horizontalScrollSnap.TurnStarted.AddListener(Stay);
        horizontalScrollSnap.TurnEnded.AddListener(TurnLater);
        HomeHub.Register(HandleDivisionBanner, callAfterRegister: true);
    }

    protected override void WhenDestroyed() => HomeHub.UnRegister(HandleDivisionBanner);

    protected override void WhenEnabled() => TurnLater();

    protected override void WhenDisabled() => Stay();

    void RenderHomeBanner()
    {
        foreach (var banner in SignedIn.Settings?.banners ?? [])
            Create().RenderBanner(banner);
        foreach (var banner in SignedIn.Settings?.super_offer_banners ?? [])
            Create().RenderSuperBanner(banner);
    }

    BannerUI Create()
    {
        var banner = NewBanner();
        horizontalScrollSnap.Content!.Object.Children.Add(banner.Object);
        bannerObjects.Add(banner);
        return banner;
    }

    /// <summary>Banners of the divisions are seen with those games that have one.</summary>
    void HandleDivisionBanner(string game)
    {
        foreach (var banner in bannerObjects)
            banner.Object.SetActive(!banner.URL.Contains("divisions", StringComparison.Ordinal) || CanShowDivisionBanner(banner.URL, game));
        var count = horizontalScrollSnap.PageCount;
        Object.SetActive(count > 0);
        horizontalScrollSnap.Horizontal = count > 1;
        goingForward = true;
        horizontalScrollSnap.GoTo(0, atOnce: true);
        TurnLater();
    }

    static bool CanShowDivisionBanner(string url, string game)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var link))
            return false;
        var path = LocalePrefix().Replace(link.AbsolutePath, "").TrimEnd('/');
        return path.Contains("divisions/", StringComparison.Ordinal)
            || (path == "divisions" && SignedIn.Settings?.active_divisions_list?.Exists(division => division.game_module == game) == true);
    }

    void Stay() => CancelCalls(GotToNextScreen);

    void TurnLater()
    {
        dots.Mark();
        Stay();
        if (horizontalScrollSnap.PageCount > 1)
            CallLater(GotToNextScreen, TimePerPage);
    }

    void GotToNextScreen()
    {
        // What was reached with the keyboard stays under the enter key.
        if (Selection.IsByKeys && Selection.Current?.IsChildOf(Object) == true)
        {
            TurnLater();
            return;
        }
        var (page, last) = (horizontalScrollSnap.Page, horizontalScrollSnap.PageCount - 1);
        if (page == last)
            goingForward = false;
        else if (page == 0)
            goingForward = true;
        horizontalScrollSnap.GoTo(page + (goingForward ? 1 : -1));
    }

    [GeneratedRegex("^/?(en|ar)/")]
    private static partial Regex LocalePrefix();
}
