using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.ChooseLanguagePopup>("Settings/ChooseLanguagePopup")]

namespace Quorzel;

public sealed partial class ChooseLanguagePopup : ITemplate
{
    const float RowGap = Theme.Space.BetweenTargets;

    public static SceneObject Build()
    {
        var popup = new ChooseLanguagePopup
        {
            confirmButton = new Button(),
            scrollRect = new ScrollView { Horizontal = false },
            scrollViewLayoutElement = new LayoutElement(),
            upTo4Container = List("Languages"),
            scrollContainer = List("Content"),
        };
        popup.scrollContainer.Components.Add(new ContentFitter { Height = Fit.Preferred });
        popup.scrollContainer.Transform.AnchorMin = new(0, 1);
        popup.scrollContainer.Transform.AnchorMax = new(1, 1);
        popup.scrollContainer.Transform.Pivot = new(0.5f, 1);
        popup.scrollRect.Content = popup.scrollContainer.Transform;
        popup.scrollView = new SceneObject("ScrollView")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask(),
                popup.scrollRect,
                popup.scrollViewLayoutElement,
            },
            Children = { popup.scrollContainer },
        };
        return new PopupPanel("ChooseLanguagePopup", "language")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("settings.choose_language"),
                popup.upTo4Container,
                popup.scrollView,
                Row(popup),
                Confirmation(popup.confirmButton),
            },
        };
    }

    static SceneObject List(string name) => new Column(name, RowGap) { ExpandsWidth = true, Components = { new ToggleGroup() } };

    static SceneObject Row(ChooseLanguagePopup popup)
    {
        var chosen = new SceneObject("Chosen")
        {
            Transform = { Size = new(24) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Theme.Radius.Pill(24),
                    TakesRays = false,
                },
            },
        };
        popup.languagePanel = new ChooseLanguagePanel
        {
            chooseLanguagePopup = popup,
            text = Theme.Title2.Label(Theme.Ivory, alignment: TextAlignment.MiddleLeft),
            panelToggle = new Toggle { Mark = chosen },
        };
        return new SceneObject("Language")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Button },
                new LayoutElement { PreferredHeight = RowHeight - RowGap },
                new RTL(),
                popup.languagePanel.panelToggle,
                popup.languagePanel,
            },
            Children =
            {
                new SceneObject("Name")
                {
                    Transform =
                    {
                        AnchorMin = new(0, 0),
                        AnchorMax = new(1, 1),
                        SizeDelta = new(-2 * Theme.Space.InsideWide, 0),
                    },
                    Components = { popup.languagePanel.text },
                },
                new SceneObject("Ring")
                {
                    Transform =
                    {
                        AnchorMin = new(1, 0.5f),
                        AnchorMax = new(1, 0.5f),
                        AnchoredPosition = new(-64, 0),
                        Size = new(48),
                    },
                    Components =
                    {
                        new RoundedImage
                        {
                            IsHollow = true,
                            OutlineWidth = 4,
                            OutlineColor = Theme.Brass,
                            Radius = Theme.Radius.Pill(48),
                            TakesRays = false,
                        },
                    },
                    Children = { chosen },
                },
            },
        };
    }

    static SceneObject Confirmation(Button button) =>
        new Column("Confirm")
        {
            Group = { ExpandsWidth = true, ExpandsHeight = true },
            Height = Theme.ButtonHeight.Medium,
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Buttons.Green.Top, Theme.Buttons.Green.Bottom), Radius = Theme.Radius.Button },
                button,
            },
            Children =
            {
                new SceneObject("Label")
                {
                    Components =
                    {
                        Theme.ButtonM.Label(Theme.Buttons.Green.Label),
                        new LocalizedText { Term = "confirm" },
                    },
                },
            },
        };
}
