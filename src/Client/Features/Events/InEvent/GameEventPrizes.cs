using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;
using Utilities.Patterns;
using static Quorzel.GameEventsHelper;

namespace Quorzel;

/// <summary>What a level brings: told for a moment before it is won, and taken afterwards.</summary>
public sealed class GameEventPrizes : Singleton<GameEventPrizes>
{
    const double PreviewTime = 6;

    int currentLevelPopupShowed = -1;

    internal PrizePanel Panel { get; private init; } = null!;
    internal LocalizedText prizeTitle { get; private init; } = null!;
    internal SceneObject Bundles { get; private init; } = null!;
    internal EventPrizesAdsButtonRenderer More { get; private init; } = null!;

    /// <summary>A won prize waits to be taken: the road tells of no others.</summary>
    public bool CanClaimPrize { get; private set; }

    internal static SceneObject Build()
    {
        var (title, more) = (new LocalizedText { Term = "game_event.lable.prize" }, EventPrizesAdsButtonRenderer.Build());
        var bundles = new Row("Bundles", Theme.Space.BetweenBlocks, Alignment.MiddleCenter);
        var panel = new PrizePanel
        {
            Lines =
            {
                new SceneObject("Title") { Components = { Theme.Headline2.Label(Theme.BrassLight), title } },
                bundles,
                more,
            },
        };
        panel.Components.Add(
            new GameEventPrizes
            {
                Panel = panel,
                prizeTitle = title,
                Bundles = bundles,
                More = more.Get<EventPrizesAdsButtonRenderer>()!,
            }
        );
        return panel;
    }

    /// <summary>Closes by itself, or at a second press.</summary>
    public void ShowPreviewPrize(int level)
    {
        if (CanClaimPrize)
            return;
        CancelCalls(ClosePreviewPrizes);
        if (level == currentLevelPopupShowed)
        {
            ClosePreviewPrizes();
            return;
        }
        currentLevelPopupShowed = level;
        SoundManager.PlaySound("GameEvent/prize_open_popup");
        ShowLevelPrizes(level, isPreview: true);
        CallLater(ClosePreviewPrizes, PreviewTime);
    }

    /// <param name="isRaised">Adverts have made it a better one already.</param>
    public void ShowClaimdPrize(int level, bool lastLevel, bool isRaised = false)
    {
        CancelCalls(ClosePreviewPrizes);
        currentLevelPopupShowed = -1;
        CanClaimPrize = true;
        SoundManager.PlaySound("GameEvent/" + (lastLevel ? "open_claim_last_level" : "open_claim"));
        Panel.Veil.SetActive(true);
        ShowLevelPrizes(level, isPreview: false);
        if (!isRaised)
            More.InitializeAdsButton(level, this, lastLevel);
    }

    /// <summary>The prize has been taken.</summary>
    public void Celebrate() => Panel.Burst.Play();

    public void CloseLevelPrizes()
    {
        CanClaimPrize = false;
        Close();
    }

    /// <summary>The prize could not be had: the button works again.</summary>
    public void PressButtonAgain()
    {
        CanClaimPrize = Panel.Veil.ActiveSelf;
        foreach (var button in Bundles.GetAllInChildren<QuorzelGenericButton>())
            button.interactable = true;
    }

    void ClosePreviewPrizes()
    {
        if (!CanClaimPrize)
            Close();
    }

    void Close()
    {
        currentLevelPopupShowed = -1;
        Panel.Veil.SetActive(false);
        Panel.Close();
    }

    void ShowLevelPrizes(int level, bool isPreview)
    {
        Panel.Open(() =>
        {
            More.Object.SetActive(false);
            if (More.AdsPrizeForLevelClaimed(level))
                More.UpdateOriginalPrizeValue(level);
            prizeTitle.Term = "game_event.lable." + (CheckIfClaimedAPrize(level) ? "claimed_prize" : "prize");
            Bundles.DestroyChildrenNow();
            for (var bundle = 0; bundle < GetRewardBundleCount(level); bundle++)
            {
                var chosen = bundle;
                Bundles.Children.Add(EventBundle.Build(level, bundle, isPreview ? null : () => Claim(level, chosen)));
            }
        });
        foreach (var emote in Bundles.GetAllInChildren<EmoteFace>())
            emote.Play();
    }

    void Claim(int level, int bundle)
    {
        if (!CanClaimPrize || UniduxWrapper.State.GetState<GameEventState>() is not { currentEvent: { } open, currentUser: { } user })
            return;
        CanClaimPrize = false;
        foreach (var button in Bundles.GetAllInChildren<QuorzelGenericButton>())
            button.interactable = false;
        if (More.OnClaimButtonPressed())
            return;
        var id = GetRewardBundleID(level, bundle);
        GameEventActions.ClaimPrize(open.id, user.id, id == 0 ? -1 : id);
    }
}

/// <summary>The prizes of one bundle, and a button to take them.</summary>
static class EventBundle
{
    const float TileWidth = 250,
        PictureSize = 140;
    const int Columns = 3;

    /// <param name="claim">None for a bundle that is only told.</param>
    public static SceneObject Build(int level, int bundle, Action? claim)
    {
        var prizes = GetPrizesListInRewardBundle(level, bundle);
        var isChoice = GetRewardBundleCount(level) > 1;
        var grid = ReadingGrid.Of(Math.Clamp(prizes.Count, 1, isChoice ? 1 : Columns), new(TileWidth, 250), Theme.Space.Step);
        grid.Alignment = Alignment.UpperCenter;
        var tiles = new SceneObject("Tiles") { Components = { grid } };
        var card = new Column("Bundle", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.BetweenTargets),
            ExpandsWidth = true,
            Components = { Theme.Row.Image(Theme.Radius.Panel) },
            Children = { tiles },
        };
        for (var i = 0; i < prizes.Count; i++)
            tiles.Children.Add(Tile(prizes[i], level, bundle, prizes.Take(i).Count(prize => prize.Type == PrizesTypes.Items)));
        if (claim is not null)
            card.Children.Add(
                new GenericButton("Claim")
                {
                    Surface = isChoice ? Theme.Buttons.Green : Theme.Buttons.Play,
                    Type = Theme.ButtonM,
                    Term = isChoice ? "game_event.take_this" : "game_event.claim",
                    Height = Theme.Space.TouchTarget,
                    Clicked = { claim },
                }
            );
        return card;
    }

    static SceneObject Tile((PrizesTypes Type, int Item) prize, int level, int bundle, int item)
    {
        var (picture, text) = (new Image { KeepsProportions = true, TakesRays = false }, Theme.Body2.RichLabel(Theme.Ivory));
        (text.Wraps, text.LargestSize, text.SmallestSize) = (false, Theme.Body2.Size, 20);
        var tile = new SceneObject("Prize")
        {
            Children =
            {
                new SceneObject("Picture")
                {
                    Transform = { Size = new(PictureSize), LocalPosition = new(0, 48, 0) },
                    Components = { picture },
                },
                new SceneObject("Text")
                {
                    Transform = { Size = new(TileWidth - 16, 96), LocalPosition = new(0, -74, 0) },
                    Components = { text },
                },
            },
        };
        RenderIcon(picture, prize);
        // Known before the text, which waits for the same item.
        var isGift = false;
        if (prize.Type == PrizesTypes.Items)
            ItemsHelpers.GetItem(GetMiniItem(prize.Item), found =>
            {
                if (tile == null || found is null)
                    return;
                isGift = found.applies_on == ItemsHelpers.AppliesOn.Gift;
                if (found.applies_on == ItemsHelpers.AppliesOn.Emote)
                    ShowEmote(found, tile, picture);
                ItemsHelpers.PreviewOnPress(tile, found);
            });
        GetPrizeTextWithDuration(prize.Type.ToString(), level, bundle, item, words =>
        {
            if (text == null)
                return;
            text.Text = words.TrimEnd();
            if (isGift)
                text.Text += "\n" + I18n.T("social_gifting.game_event_gift_description");
        });
        return tile;
    }

    /// <summary>It moves once by itself, and with each press.</summary>
    static void ShowEmote(Item item, SceneObject tile, Image icon)
    {
        var emote = new EmotePicture(PictureSize);
        emote.Transform.LocalPosition = icon.Transform.LocalPosition;
        icon.Object.SetActive(false);
        tile.Children.Add(emote);
        tile.Add(new Image { Color = SKColors.Transparent });
        tile.Add(new Button { Tints = Tints.None, Clicked = { emote.Component.Play } });
        emote.Component.Show(item);
        if (tile.IsActive)
            emote.Component.Play();
    }
}
