using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Ads.LoadingScreen>(Quorzel.Ads.LoadingScreen.Path)]

namespace Quorzel.Ads;

/// <summary>Covers the screen while an advert loads. Who is tired of waiting may close it after a while.</summary>
public sealed class LoadingScreen : PopupRenderer<LoadingScreen.NoParameters>, ITemplate
{
    public const string Path = "Prefabs/Popups/LoadingScreen";
    const double Patience = 5;

    public required QuorzelGenericButton closeButton { get; init; }

    public static SceneObject Build()
    {
        var close = new GenericButton("GiveUp")
        {
            Surface = Theme.Buttons.SolidGrey,
            Height = Theme.ButtonHeight.Medium,
            Term = "cancel",
        };
        return new PopupPanel("LoadingScreen", "play")
        {
            Components = { new LoadingScreen { closeButton = close.Component } },
            Children = { PopupPanel.Line("Title", "ads.loading", Theme.Title1, Theme.Ivory), Waiting(), close },
        };
    }

    protected override void WhenCreated()
    {
        closeButton.OnClick(Close);
        closeButton.Object.SetActive(false);
        CallLater(() => closeButton.Object.SetActive(true), Patience);
    }

    /// <summary>However it goes, an advert that comes later does not surprise anybody.</summary>
    public override void OnPopupDismissed() => AdsHelper.showAds = false;

    static SceneObject Waiting() => new Row("Waiting", alignment: Alignment.MiddleCenter) { Children = { new LoadingStar() } };

    static void Close()
    {
        PopupsScheduler.DismissAll();
        AdsHelper.showAds = false;
    }

    public sealed class NoParameters;
}
