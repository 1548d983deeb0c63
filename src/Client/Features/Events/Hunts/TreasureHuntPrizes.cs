using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.TreasureHunts;

/// <summary>What a level of a hunt brings: told for a moment, or handed over once it is passed.</summary>
sealed class TreasureHuntPrizes : Component
{
    const int Columns = 3;
    const double PreviewTime = 6,
        Coming = 0.4,
        Going = 0.25,
        Celebrating = 2;

    TreasureHuntLevel? shown;

    public required SceneObject Back { get; init; }
    public required SceneObject Panel { get; init; }
    public required GridGroup Grid { get; init; }
    public required SceneObject Tiles { get; init; }
    public required GenericButton claimPrizeButton { get; init; }
    public required ParticleEmitter Burst { get; init; }

    bool IsClaiming => Back.ActiveSelf;

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(Columns, PowerEventReward.Size, Theme.Space.Step);
        var prizes = new TreasureHuntPrizes
        {
            Back = new("Back")
            {
                ActiveSelf = false,
                Components =
                {
                    new Image { Color = SKColors.Black.WithAlpha(190) },
                    new Button { Tints = Tints.None, Interactable = false },
                },
            },
            Panel = new Column("Panel", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
            {
                Object = { ActiveSelf = false },
                Padding = new(Theme.Space.Inside),
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Dusk,
                        Radius = Theme.Radius.Popup,
                        OutlineColor = Theme.Brass,
                        OutlineWidth = 4,
                        Shadow = Theme.Lifted,
                    },
                    new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                },
            },
            Grid = grid,
            Tiles = new("Tiles") { Components = { grid } },
            Burst = RoadBurst.Of("spark", SKColors.White),
            claimPrizeButton = new("Claim")
            {
                Surface = Theme.Buttons.Play,
                Term = "game_event.claim",
                Width = 480,
            },
        };
        prizes.Back.Transform.Fill();
        prizes.Panel.Children.Add(PopupPanel.Line("Title", "game_event.lable.prize", Theme.Headline2, Theme.BrassLight));
        prizes.Panel.Children.Add(prizes.Tiles);
        prizes.Panel.Children.Add(prizes.claimPrizeButton);
        var view = new SceneObject("Prizes")
        {
            Components =
            {
                prizes,
                new LayoutElement { IgnoresLayout = true },
            },
            Children =
            {
                prizes.Back,
                prizes.Panel,
                new SceneObject("Burst") { Components = { prizes.Burst } },
            },
        };
        view.Transform.Fill();
        return view;
    }

    /// <summary>Closes by itself, or at a second press.</summary>
    public void ShowPreview(TreasureHuntLevel level)
    {
        if (IsClaiming)
            return;
        CancelCalls(HidePrizes);
        if (shown == level)
        {
            HidePrizes();
            return;
        }
        shown = level;
        SoundManager.PlaySound("GameEvent/prize_open_popup");
        RenderPrizes(level.reward_bundle!, canClaim: false);
        CallLater(HidePrizes, PreviewTime);
    }

    public void ShowClaim(RewardBundle bundle, Action claim)
    {
        CancelCalls(HidePrizes);
        Back.SetActive(true);
        claimPrizeButton.Component.OnClick(() =>
        {
            claimPrizeButton.Interactable = false;
            claim();
        });
        RenderPrizes(bundle, canClaim: true);
    }

    /// <summary>It could not be had: the button works again.</summary>
    public void PressAgain() => claimPrizeButton.Interactable = true;

    /// <param name="then">Called once the prizes have been seen.</param>
    public void Celebrate(Action then)
    {
        Burst.Play();
        claimPrizeButton.Object.SetActive(false);
        CallLater(
            () =>
            {
                Back.SetActive(false);
                HidePrizes();
                then();
            },
            Celebrating
        );
    }

    protected override void WhenDisabled()
    {
        shown = null;
        Back.SetActive(false);
        Panel.SetActive(false);
    }

    void RenderPrizes(RewardBundle bundle, bool canClaim)
    {
        Tweens.Kill(Panel.Transform);
        Tiles.DestroyChildrenNow();
        PowerEventReward.AddAll(Tiles, bundle, withDurations: true, withAmounts: true);
        Grid.LimitCount = Math.Clamp(Tiles.ChildCount, 1, Columns);
        claimPrizeButton.Object.SetActive(canClaim);
        claimPrizeButton.Interactable = true;
        Panel.SetActive(true);
        Panel.Transform.LocalScale = default;
        Panel.Transform.ScaleTo(1, Coming).Ease(Ease.OutBack);
    }

    void HidePrizes()
    {
        if (IsClaiming)
            return;
        shown = null;
        Panel.Transform.ScaleTo(0, Going).Ease(Ease.InBack).OnComplete(() => Panel.SetActive(false));
    }
}
