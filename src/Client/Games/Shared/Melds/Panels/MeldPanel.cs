using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Utils;

namespace Quorzel;

/// <summary>Lays the melds in the player's hand down, and says what they add up to. It can be pressed even when that is not allowed, and tells why.</summary>
public abstract class MeldPanel : StateWidget
{
    /// <summary>Its second half would be about what is left in the hand.</summary>
    const int DoubleClick = 500;

    static readonly PerRun<MeldPanel?> current = new(() => null);

    protected override string[] events => ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    GenericButton button = null!;
    Label total = null!;

    [ReturnsAlive]
    public static MeldPanel? ins => current.Value.OrNull();

    protected string ButtonText
    {
        set => button.Text = value;
    }

    protected string ButtonIcon
    {
        set => button.Icon = value;
    }

    /// <summary>Empty hides it.</summary>
    protected string TotalText
    {
        set
        {
            total.Text = value;
            total.Object.Parent!.SetActive(value != "");
        }
    }

    /// <summary>Whether a press would lay something down.</summary>
    protected bool IsReady
    {
        set => button.Object.Get<TransparencyGroup>()!.Alpha = value ? 1 : Theme.States.VeilAlpha;
    }

    /// <summary>For the templates of games.</summary>
    public static SceneObject Build(MeldPanel panel)
    {
        panel.total = Theme.ButtonS.Label(Theme.BrassLight);
        panel.total.Wraps = false;
        panel.button = new GenericButton("GoDownButton")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonS,
            Icon = "lay-down",
            IconSize = Theme.IconSize.Small,
            Padding = new(10, 0),
            Spacing = 4,
            Clicked = { () => UIThrottler.Throttle(panel, DoubleClick, panel.Press) },
            Children =
            {
                new SceneObject("Total")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Night.WithAlpha(110),
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(14, 6) },
                    },
                    Children = { new Words("Text", panel.total) },
                },
            },
        };
        panel.button.Transform.Fill();
        var place = new SceneObject("GoDown") { Components = { panel }, Children = { panel.button } };
        MeldLayout.Current.Panel.ApplyTo(place.Transform);
        return place;
    }

    /// <summary>The melds in the hand may be others now.</summary>
    public void ReChange() => Change();

    public override void Change()
    {
        var isShown = GameStore.IAmPlaying() && GameStore.InState("in_hand");
        button.Object.SetActive(isShown);
        if (isShown && GameStore.gameModule is { } game)
            Show(game);
    }

    /// <summary>Says why, if not.</summary>
    protected static bool MayLay() => GameStore.gameModule is MeldGame game && game.IsAllowed(game.WhyNotLay());

    /// <summary>Tells how things stand.</summary>
    protected abstract void Show(Game game);

    protected abstract void Press();

    protected override void WhenCreated() => current.Value = this;
}
