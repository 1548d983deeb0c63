using System.Globalization;
using System.Numerics;
using Quorzel.Collectables.Helpers;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>A prize in a list of them: a picture and two lines, or an emote that moves when it is pressed.</summary>
sealed class PowerEventReward : Component
{
    const float PictureSize = 130,
        AboveTexts = 44,
        SpineScale = 0.8f;

    public static Vector2 Size { get; } = new(236);

    public required SceneObject beforeLoad { get; init; }
    public required SceneObject afterLoad { get; init; }
    public required SceneObject iconContainer { get; init; }
    public required Image rewardImage { get; init; }
    public required Label nameText { get; init; }
    public required RichLabel durationsText { get; init; }
    public required SceneObject emoteContainer { get; init; }
    public required Button emoteButton { get; init; }

    public static SceneObject Build()
    {
        var image = new Image { KeepsProportions = true, TakesRays = false };
        var (name, durations) = (Theme.Caption1.Label(Theme.Ivory), Theme.Caption1.RichLabel(Theme.Mist));
        (name.Wraps, name.LargestSize, name.SmallestSize) = (false, Theme.Caption1.Size, 20);
        (durations.Wraps, durations.LargestSize, durations.SmallestSize) = (false, Theme.Caption1.Size, 18);
        var button = new Button();
        var wait = new SceneObject("BeforeLoad")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Theme.Radius.Button,
                    TakesRays = false,
                },
                new SkeletonLoading(),
            },
        };
        var icon = new SceneObject("Icon")
        {
            Transform = { Size = new(PictureSize), AnchoredPosition = new(0, AboveTexts) },
            Components = { image },
        };
        var emote = new SceneObject("Emote")
        {
            ActiveSelf = false,
            Transform = { Size = Size },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                button,
            },
        };
        var texts = new Column("Texts", 4, Alignment.UpperCenter)
        {
            Transform = { Size = Size with { Y = 84 }, AnchoredPosition = new(0, -72) },
            ExpandsWidth = true,
            Children =
            {
                new Words("Name", name),
                new Words("Durations", durations) { Object = { ActiveSelf = false } },
            },
        };
        var shown = new SceneObject("AfterLoad") { ActiveSelf = false, Children = { icon, texts, emote } };
        wait.Transform.Fill();
        shown.Transform.Fill();
        return new SceneObject("Reward")
        {
            Transform = { Size = Size },
            Components =
            {
                new PowerEventReward
                {
                    beforeLoad = wait,
                    afterLoad = shown,
                    iconContainer = icon,
                    rewardImage = image,
                    nameText = name,
                    durationsText = durations,
                    emoteContainer = emote,
                    emoteButton = button,
                },
            },
            Children = { wait, shown },
        };
    }

    /// <summary>Adds a tile for each reward. What they are called is the same in every language.</summary>
    /// <param name="withDurations">Items tell how long they last.</param>
    /// <param name="withAmounts">All tell how many they are, and the pictures what.</param>
    public static void AddAll(SceneObject list, RewardBundle bundle, bool withDurations, bool withAmounts = false)
    {
        if (bundle.ContainsTokens())
            AddAmount(QuorzelBundleHelper.TokensIcon, bundle.tokens, number => ($"{number} Tokens", ""));
        if (bundle.ContainsZorva())
            AddAmount(QuorzelBundleHelper.ZorvaIcon, bundle.zorva_days, number => ("Zorva", $"{number} Days"));
        if (bundle.ContainsXPs())
            AddAmount(QuorzelBundleHelper.XpsIcon, bundle.xps, number => ($"{number} Xp", ""));
        foreach (var item in bundle.mini_items ?? [])
        {
            var details = bundle.items_details?.Find(line => line.id == item.id);
            Add().HandleItem(item, withDurations ? details?.duration_days : null, withAmounts ? details?.amount ?? 1 : 1);
        }

        void AddAmount(string icon, int? amount, Func<string, (string Name, string Durations)> describe)
        {
            var number = QuorzelBundleHelper.Digits(amount);
            var (name, durations) = withAmounts ? (number, "") : describe(number);
            Add().SetReward(QuorzelBundleHelper.Icon(icon), name, durations);
        }

        PowerEventReward Add()
        {
            var tile = Build();
            list.Children.Add(tile);
            return tile.Get<PowerEventReward>()!;
        }
    }

    public void SetReward(Sprite? sprite, string name, string durations = "")
    {
        (rewardImage.Sprite, nameText.Text) = (sprite, name);
        SetDurations(durations);
        ActivateReward();
    }

    /// <summary>Until the item is there, and if it cannot be had, its place is held.</summary>
    /// <param name="duration">In days.</param>
    public void HandleItem(MiniItem miniItem, float? duration = null, int amount = 1) => ItemsHelpers.GetItem(miniItem, item =>
        {
            if (this == null || item is null)
                return;
            if (item.applies_on == ItemsHelpers.AppliesOn.Emote)
                ShowEmote(item.asset_name is { Length: > 0 } address ? address : item.name!).Forget();
            else
                ShowItem(item, TimeHelper.GetDurationText(duration), amount);
        });

    public void ActivateReward()
    {
        beforeLoad.SetActive(false);
        afterLoad.SetActive(true);
    }

    async Task ShowEmote(string address)
    {
        var template = await AddressableHelper.Load(address, ItemsHelpers.AppliesOn.Emote);
        if (this == null || template == null)
            return;
        iconContainer.SetActive(false);
        emoteContainer.SetActive(true);
        var emote = EmotesHelper.InstantiateEmote(address, template, emoteContainer);
        emote.Transform.LocalScale = new(SpineScale);
        emote.Init();
        emoteButton.Clicked.AddListener(() => emote.Play());
        ActivateReward();
    }

    void ShowItem(Item item, string duration, int amount)
    {
        ItemsHelpers.PreviewOnPress(Object, item);
        if (item is { applies_on: ItemsHelpers.AppliesOn.PoolCue, rarity: { Length: > 0 } rarity })
        {
            var name = I18n.T("collectables.rarity." + rarity).ToUpper(CultureInfo.InvariantCulture);
            SetDurations(
                duration == "" ? name
                : I18n.IsCurrentLangRTL() ? $"({duration}) {name}"
                : $"{name} ({duration})"
            );
            durationsText.Color = CollectablesHelper.ToTextColor(rarity);
        }
        else
        {
            SetDurations(duration);
        }
        ImageLoader.LoadSprite(string.IsNullOrEmpty(item.avatar) ? item.supplementary_avatar : item.avatar, sprite =>
        {
            if (this == null)
                return;
            rewardImage.Sprite = sprite;
            var name = item.data?.GetTranslation() ?? "";
            RunTimeTextFixer.Fix(nameText, amount > 1 ? $"x{amount} {name}" : name);
            ActivateReward();
        });
    }

    void SetDurations(string text)
    {
        durationsText.Text = text;
        durationsText.Object.SetActive(text != "");
    }
}
