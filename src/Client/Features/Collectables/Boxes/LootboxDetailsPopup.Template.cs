using Quorzel.Helpers;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.Collectables.LootboxDetailsPopup>("LootboxPopups/LootboxDetailsPopup")]
[assembly: Template<Quorzel.Collectables.LootboxDetailsPopup>("LootboxPopups/LootboxDetailsPopupLandscape")]

namespace Quorzel.Collectables;

sealed partial class LootboxDetailsPopup : ITemplate
{
    const float BoxAtShort = 230,
        BoxAtTall = 460,
        BoxAtTable = 200;

    Label nameText = null!,
        durationText = null!;
    Image boxPicture = null!;
    ItemRarityGradient glow = null!;
    CountDownTimer countDown = null!;
    SceneObject timerIcon = null!,
        willSection = null!,
        mightSection = null!,
        hint = null!;
    Shelf willInclude = null!,
        mightInclude = null!;
    GenericButton unlockButton = null!,
        purchaseButton = null!,
        offerPurchaseBtn = null!;
    CollectablesInfoBar infoBar = null!;

    public static SceneObject Build()
    {
        var isWide = OurSceneManager.InLandScapeScene();
        var popup = new LootboxDetailsPopup
        {
            nameText = Theme.Headline1.Label(Theme.BrassLight),
            durationText = Theme.Title2.Label(Theme.Ivory),
            boxPicture = new()
            {
                KeepsProportions = true,
                TakesRays = false,
                Color = SKColors.Transparent,
            },
            glow = new(),
            timerIcon = new Icon("timer", new(0xFF9E98FF), Theme.IconSize.Small),
            willInclude = new("Will", LootboxRewardItem.Height),
            mightInclude = new("Might", LootboxRewardItem.Height),
            infoBar = new(),
            unlockButton = new("Unlock")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.Headline2,
                Term = "collectables.lootbox_details_popup.start",
            },
            purchaseButton = new("Purchase")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.Headline2,
                Icon = "coin",
                IconColor = Theme.BrassLight,
            },
            offerPurchaseBtn = new("Buy")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.Headline2,
                Icon = "coin",
                IconColor = Theme.BrassLight,
                Object = { ActiveSelf = false },
            },
        };
        popup.countDown = new() { endsAtText = popup.durationText };
        popup.willSection = Section("collectables.lootbox_details_popup.will_include", popup.willInclude);
        popup.mightSection = Section("collectables.lootbox_details_popup.might_include", popup.mightInclude);
        popup.hint = PopupPanel.Line("Hint", "collectables.lootbox_details_popup.one_at_a_time", Theme.Body2, Theme.Mist);
        var panel = new PopupPanel("LootboxDetails", isWide ? null : "packs") { Components = { popup } };
        panel.Corner.Children[0].Name = "CustomCloseButton";
        SceneObject[] rows =
        [
            new("Name") { Components = { popup.nameText } },
            popup.BuildBox(isWide ? BoxAtTable : UprightCanvas.Between(BoxAtShort, BoxAtTall)),
            new Row("Duration", 12, Alignment.MiddleCenter)
            {
                Children =
                {
                    popup.timerIcon,
                    new SceneObject("Left") { Components = { popup.durationText, popup.countDown } },
                },
            },
            popup.willSection,
            popup.mightSection,
            popup.unlockButton,
            popup.purchaseButton,
            popup.offerPurchaseBtn,
            popup.hint,
        ];
        panel.Group.Spacing = isWide ? 12 : UprightCanvas.Between(14, 28);
        foreach (var row in rows)
            panel.Children.Add(row);
        if (!isWide)
            panel.Children.Add(popup.infoBar);
        return panel;
    }

    SceneObject BuildBox(float height)
    {
        var light = new SceneObject("Glow")
        {
            Components =
            {
                new RoundedImage
                {
                    Gradient = ItemRarityGradient.Blank,
                    Radius = Theme.Radius.Panel,
                    Color = SKColors.White.WithAlpha(110),
                    TakesRays = false,
                },
                glow,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        light.Transform.Fill();
        var box = new SceneObject("Picture") { Components = { boxPicture } };
        box.Transform.Fill(16);
        return new("Box") { Components = { new LayoutElement { Height = height } }, Children = { light, box } };
    }

    static SceneObject Section(string term, Shelf shelf) =>
        new Column("Section", 10)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children = { PopupPanel.Line("Label", term, Theme.Title3, Theme.BrassLight), shelf },
        };
}
