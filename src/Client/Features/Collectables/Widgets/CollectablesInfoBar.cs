using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>The player, and what he has to spend on collections.</summary>
sealed class CollectablesInfoBar : KitObject
{
    public const float Height = 112;

    const float PillHeight = 88;

    public CollectablesInfoBar()
        : base("InfoBar")
    {
        Avatar = new(PillHeight);
        Tokens = Pill("Tokens", "GameEvents/Icons/Tokens");
        SilverTokens = Pill("SilverTokens", "Items/silverTokens");
        Cards = Pill("Cards", "Icons/packs");
        Cards.IconColor = Theme.Brass;
        Info = new("Info")
        {
            Surface = Theme.Row,
            Icon = "info",
            Padding = default,
            Width = PillHeight,
            Height = PillHeight,
            Radius = Corners.Pill,
        };
        SilverTokens.Clicked.AddListener(CollectablesPopupsHelper.ShowSilverTokensInfoPopup);
        Cards.Clicked.AddListener(CollectablesPopupsHelper.ShowCollectableCardsPopup);
        OverrideInfoButton(static () =>
            CollectablesPopupsHelper.ShowInfoPopup(SeasonTime.Left, CollectablesPopupsHelper.InfoPopupType.ItemCollection)
        );
        Components.Add(new HorizontalGroup { Spacing = 12, Alignment = Alignment.MiddleCenter });
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = Height });
        Components.Add(new Balances(this));
        foreach (var part in (KitObject[])[Avatar, Tokens, SilverTokens, Cards, Info])
            Children.Add(part);
    }

    public PlayerPicture Avatar { get; }

    public GenericButton Tokens { get; }

    public GenericButton SilverTokens { get; }

    public GenericButton Cards { get; }

    public GenericButton Info { get; }

    /// <summary>What the last button does, in place of explaining collections.</summary>
    public void OverrideInfoButton(Action action) => Info.Component.OnClick(() => action());

    /// <summary>For the screen of one sort of collections.</summary>
    public static CollectablesInfoBar For(CollectablesPopupsHelper.InfoPopupType type)
    {
        var bar = new CollectablesInfoBar();
        bar.OverrideInfoButton(() => CollectablesSectionHeader.Explain(type));
        return bar;
    }

    public static GenericButton Pill(string name, string picture)
    {
        var pill = new GenericButton(name)
        {
            Surface = Theme.Panel,
            Radius = Corners.Pill,
            Type = Theme.Body2_Bold,
            Height = PillHeight,
            Padding = new(20, 0),
            Spacing = 12,
            Text = "0",
            Icon = "packs",
            IconSize = Theme.IconSize.Medium,
        };
        pill.Picture.Image.Sprite = Resources.Load<Sprite>(picture);
        pill.IconColor = SKColors.White;
        pill.Object.Get<LayoutElement>()!.FlexibleWidth = 1;
        return pill;
    }

    /// <summary>Follows what the player has.</summary>
    sealed class Balances(CollectablesInfoBar bar) : Component
    {
        protected override void WhenEnabled() =>
            UniduxWrapper.Follow(
                this,
                static _ => SignedIn.User,
                user =>
                {
                    if (user is null)
                        return;
                    bar.Avatar.Component.SetUser(user);
                    bar.Tokens.Component.SetText(StringHelpers.NumberFormat(user.game_tokens));
                    bar.SilverTokens.Component.SetText(StringHelpers.NumberFormat(user.silver_tokens));
                    bar.Cards.Component.SetText(StringHelpers.NumberFormat(user.collectables?.Values.Sum() ?? 0));
                }
            );
    }
}

/// <summary>How long the season goes on, as the server has told last.</summary>
static class SeasonTime
{
    static readonly PerRun<(float Left, float At)> known = new(() => default);

    /// <summary>In seconds.</summary>
    public static float Left
    {
        get => Math.Max(0, known.Value.Left - ((float)Time.SinceStart - known.Value.At));
        set => known.Value = (value, (float)Time.SinceStart);
    }
}
