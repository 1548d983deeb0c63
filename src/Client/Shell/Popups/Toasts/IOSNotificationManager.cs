using Quorzel.Interface;

[assembly: Template<Quorzel.IOSNotificationManager.Banners>("IOSNotificationCanvas")]

namespace Quorzel;

/// <summary>Shows messages that arrive while the application is open, the newest on top.</summary>
public static class IOSNotificationManager
{
    static readonly PerRun<SceneObject?> notificationPanel = new(() => null);

    /// <param name="callback">What a tap on the message does.</param>
    public static void ToastIOSNotification(string content, Action? callback = null)
    {
        var banner = Resources.Load<Template>("ToastMessage")!.Create();
        Add(banner);
        banner.Get<Toast>()!.SetIOSToast(content, callback: callback);
    }

    /// <summary>The canvas above all screens and popups.</summary>
    internal static SceneObject Canvas => Panel.Parent!;

    static SceneObject Panel =>
        notificationPanel.Value.OrNull()
        ?? (notificationPanel.Value = Resources.Load<Template>("IOSNotificationCanvas")!.Create().Find("Notification Panel"))!;

    internal static void Add(SceneObject banner)
    {
        Panel.Children.Add(banner);
        banner.SiblingIndex = 0;
    }

    public static void Clear()
    {
        foreach (var shown in notificationPanel.Value.OrNull()?.GetAllInChildren<Toast>() ?? [])
            shown.CloseToast();
    }

    internal abstract class Banners : ITemplate
    {
        public static SceneObject Build() =>
            new("Notifications")
            {
                Layer = SceneObject.InterfaceLayer,
                Components =
                {
                    new Canvas { SortingLayer = SortingLayer.Lightbox, SortingOrder = 1 },
                    UprightCanvas.Scaler(),
                },
                Children =
                {
                    new Column("Notification Panel", Theme.Space.BetweenTargets, Alignment.UpperCenter)
                    {
                        Transform =
                        {
                            AnchorMin = new(0.5f, 1),
                            AnchorMax = new(0.5f, 1),
                            Pivot = new(0.5f, 1),
                            Size = new(Theme.CanvasWidth, 0),
                        },
                        Padding = new(Theme.Space.ScreenMargin),
                    },
                },
            };
    }
}
