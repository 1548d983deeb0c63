/*
 * Sets up what the popup tests stand on: a host on the given platform, a canvas with a button that
 * counts its clicks, a second canvas named LightBoxCanvas, and a template under the path that
 * Popup and Queued give to their popups. A test shows such a popup, clicks, and asks IsOnScreen or
 * BelowClicked what came of it. The template's Content takes its orders from the popup's
 * parameters, so a test can make it refuse to go, run code or throw.
 */
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Client.Tests.Popups;

/// <summary>A screen with a button high on it, and a plain popup to show over its middle.</summary>
public abstract class PopupStage : IDisposable
{
    protected const string Plain = "Tests/Popup";

    internal ClientHost Host { get; }
    protected int BelowClicked { get; private set; }

    protected PopupStage()
        : this(Platform.InMemory(1080, 2340)) { }

    protected PopupStage(Platform platform)
    {
        Host = new(platform);
        Resources.Register(typeof(State).Assembly);
        Resources.Register(new Template(Plain, Build));
        Scenes.Place(
            new SceneObject("Screen")
            {
                Components = { new Canvas(), new CanvasScaler(), new OurSceneManager() },
                Children =
                {
                    new SceneObject("Below")
                    {
                        // Lies 900 above the middle: half of 2340 plus 900 is 2070 on the screen,
                        // well outside the popup, which reaches 200 up from the middle.
                        Transform = { AnchoredPosition = new(0, 900), Size = new(300, 100) },
                        Components =
                        {
                            new Image(),
                            new Button { Clicked = { () => BelowClicked++ } },
                        },
                    },
                },
            }
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        Host.Frames(2);
    }

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static BasePopup Popup(string id) => new(id) { TemplatePath = Plain };

    protected static BasePopup Queued(string id, params string[] snoozedOn) =>
        new(id)
        {
            TemplatePath = Plain,
            SnoozeOptions = new() { ScenesToSnooze = [.. snoozedOn] },
        };

    /// <summary>
    /// Runs two frames before it looks, so that a popup just dismissed has time to go. Asking
    /// therefore moves the game on.
    /// </summary>
    protected bool IsOnScreen(string id)
    {
        Host.Frames(2);
        return Scenes.Find(id) != null;
    }

    /// <summary>Where neither the popup nor the button below lies.</summary>
    protected static Place Beside => new System.Numerics.Vector2(540, 200);

    static SceneObject Build() =>
        new()
        {
            Transform = { Size = new(600, 400) },
            Components =
            {
                new Image { Color = SKColors.Gray },
                new Content(),
            },
            Children =
            {
                new SceneObject("CloseButton")
                {
                    // Fills the upper right corner of the popup: 250 + 50 is half of 600, and 150
                    // + 50 is half of 400.
                    Transform = { AnchoredPosition = new(250, 150), Size = new(100, 100) },
                    Components = { new Image(), new Button() },
                },
            },
        };
}

/// <summary>Does what the popup's parameters say.</summary>
sealed class Content : GenericPopupRenderer
{
    PopupParams parameters = new();

    public override void Load(PopupParams raw)
    {
        parameters = raw;
        Run("OnLoad");
    }

    /// <summary>
    /// The presence of the entry decides; even a value of false would keep the popup.
    /// </summary>
    public override bool CanDismissPopup(bool fromBackButton) => !parameters.TryGetValue("Stays", out _);

    public override void OnPopupDismissed() => Run("OnDismissed");

    /// <summary>
    /// An absent entry does nothing, and what the action throws goes on to whoever called Load or
    /// OnPopupDismissed.
    /// </summary>
    void Run(string name)
    {
        if (parameters.TryGetValue<Action>(name, out var action))
            action();
    }
}
