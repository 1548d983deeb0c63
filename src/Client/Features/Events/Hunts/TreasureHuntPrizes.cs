using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.TreasureHunts;

/// <summary>What a level of a hunt brings: told for a moment, or handed over once it is passed.</summary>
sealed class TreasureHuntPrizes : Component
{
    const int Columns = 3;
    const double PreviewTime = 6,
        Celebrating = 2;

    TreasureHuntLevel? shown;

    public required PrizePanel Panel { get; init; }
    public required GridGroup Grid { get; init; }
    public required SceneObject Tiles { get; init; }
    public required GenericButton claimPrizeButton { get; init; }

    bool IsClaiming => Panel.Veil.ActiveSelf;

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(Columns, PowerEventReward.Size, Theme.Space.Step);
        var tiles = new SceneObject("Tiles") { Components = { grid } };
        var claim = new GenericButton("Claim")
        {
            Surface = Theme.Buttons.Play,
            Term = "game_event.claim",
            Width = 480,
        };
        var panel = new PrizePanel
        {
            Lines = { PopupPanel.Line("Title", "game_event.lable.prize", Theme.Headline2, Theme.BrassLight), tiles, claim },
        };
        panel.Components.Add(
            new TreasureHuntPrizes
            {
                Panel = panel,
                Grid = grid,
                Tiles = tiles,
                claimPrizeButton = claim,
            }
        );
        return panel;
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
        Panel.Veil.SetActive(true);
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
        Panel.Burst.Play();
        claimPrizeButton.Object.SetActive(false);
        CallLater(
            () =>
            {
                Panel.Veil.SetActive(false);
                HidePrizes();
                then();
            },
            Celebrating
        );
    }

    protected override void WhenDisabled()
    {
        shown = null;
        Panel.CloseAtOnce();
    }

    void RenderPrizes(RewardBundle bundle, bool canClaim) =>
        Panel.Open(() =>
        {
            Tiles.DestroyChildrenNow();
            PowerEventReward.AddAll(Tiles, bundle, withDurations: true, withAmounts: true);
            Grid.LimitCount = Math.Clamp(Tiles.ChildCount, 1, Columns);
            claimPrizeButton.Object.SetActive(canClaim);
            claimPrizeButton.Interactable = true;
        });

    void HidePrizes()
    {
        if (IsClaiming)
            return;
        shown = null;
        Panel.Close();
    }
}
