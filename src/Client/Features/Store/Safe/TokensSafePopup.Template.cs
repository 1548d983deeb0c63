using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.TokensSafePopup>("TokensSafePopup")]

namespace Quorzel.Store;

sealed partial class TokensSafePopup : ITemplate
{
    const float PictureHeight = 400,
        CoinSize = 72,
        BarHeight = 40,
        MarkWidth = 6,
        MarkOverhang = 24;

    public static SceneObject Build()
    {
        var (safe, tokens, bar) = (
            new Image { KeepsProportions = true, TakesRays = false },
            Theme.Display2.Label(Theme.BrassLight),
            new GlowingBar("Bar", BarHeight)
        );
        var (least, most, time, balance) = (
            Theme.Body2_Bold.Label(Theme.Mint),
            Theme.Body2.Label(Theme.Mist),
            Theme.Title2.Label(Theme.BrassLight),
            Theme.Headline2.Label(Theme.Ivory)
        );
        foreach (var line in (Label[])[tokens, least, most, time, balance])
            line.Wraps = false;
        var mark = new SceneObject("Least")
        {
            Transform = { Size = new(MarkWidth, MarkOverhang) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Ivory,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        bar.Children.Add(mark);
        var wait = new Row("TimeLeft", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Children =
            {
                new Words("Word", Theme.Body2, Theme.Mist, wraps: true) { Term = "tokens_safe.opens_in" },
                new Words("Time", time),
            },
        };
        var popup = new TokensSafePopup
        {
            tokensSafe = safe,
            currentTokens = tokens,
            progressBar = bar.Component,
            divider = mark,
            minmumToolTip = least,
            maximumToolTip = most,
            timeLeft = wait,
            purchaseButton = new("OpenSafe") { Surface = Theme.Buttons.Play, Term = "tokens_safe.open" },
            countdown = new() { endsAtText = time },
            purchaseToast = new Row("NewBalance", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
            {
                Children = { new Icon("coin", Theme.Brass), new Words("Amount", balance) },
            },
            purchaseToastTokensText = balance,
        };
        popup.purchaseToast.ActiveSelf = false;
        wait.Components.Add(popup.countdown);
        var info = new IconButton("SafeInfo", "info")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                AnchoredPosition = new(80, -80),
            },
            Clicked = { TokensSafeInfoPopup.Open },
        };
        var panel = new PopupPanel("TokensSafe", "piggy")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("tokens_safe.title"),
                popup.purchaseToast,
                new SceneObject("Safe")
                {
                    Components = { new LayoutElement { PreferredHeight = PictureHeight } },
                    Children = { new Filling("Picture", safe) },
                },
                new Row("Tokens", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    Children = { new Artwork("Store/token", CoinSize, name: "Coin"), new Words("Amount", tokens) },
                },
                bar,
                new Row("Limits", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        new Words("OpensAt", least),
                        new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                        new Words("FullAt", most),
                    },
                },
                wait,
                popup.purchaseButton,
            },
        };
        panel.Group.Spacing = Theme.Space.BetweenBlocks;
        panel.Corner.Children.Add(info);
        return panel;
    }
}

/// <summary>How the safe fills, and when it opens.</summary>
abstract class TokensSafeInfoPopup
{
    public static void Open() =>
        PopupsScheduler.Show(
            new BasePopup("tokens_safe_info_popup")
            {
                Header = I18n.T("tokens_safe.title"),
                Message = I18n.T("tokens_safe.info", "VALUE", (SignedIn.Settings?.safe?.minimum_amount_to_purchase ?? 0).Grouped()),
            }
        );
}
