using Quorzel.Interface;
using Utilities.Patterns;

namespace Quorzel.Games.Zadezuza;

/// <summary>A few choices as buttons, in the place of the hand.</summary>
sealed class ZadezuzaActionsPopup : Singleton<ZadezuzaActionsPopup>
{
    const int Most = 7;
    const float Place = -776,
        From = -1000,
        Above = 1500;

    bool popupCanBeDismissed;

    public required SceneObject mainContainer { get; init; }

    public required Label titleText { get; init; }

    public required IReadOnlyList<GenericButton> buttons { get; init; }

    public static SceneObject Build()
    {
        var title = Theme.Title3.Label(Theme.BrassLight);
        GenericButton[] options =
        [
            .. Enumerable
                .Range(0, Most)
                .Select(static place => new GenericButton($"Option{place}")
                {
                    Surface = Theme.Buttons.Outline,
                    Text = "",
                    Height = Theme.Space.TouchTarget,
                    Padding = new(28, 0),
                }),
        ];
        var row = new Row("Options", Theme.Space.BetweenTargets, Alignment.MiddleCenter);
        foreach (var option in options)
            row.Children.Add(option);
        var panel = new Column("Panel", 20, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Padding = new(32, 28),
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new Words("Title", title), row },
        };
        return new SceneObject("ActionsPopup")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = (int)Above,
                },
                new RayTester(),
                new ZadezuzaActionsPopup
                {
                    mainContainer = panel,
                    titleText = title,
                    buttons = options,
                },
            },
            Children = { panel },
        };
    }

    /// <param name="dismissible">A press beside it closes it, and the player may choose otherwise.</param>
    public static void Show(string popupTitle, IReadOnlyList<(string Text, Action Chosen)> actions, bool dismissible)
    {
        if (Instance is not { } popup)
            return;
        popup.popupCanBeDismissed = dismissible;
        popup.titleText.Text = I18n.T(popupTitle);
        popup.ShowPopup(actions);
        ZadezuzaHelper.PlaySound("PopupShow");
    }

    public static void Close(bool force)
    {
        if (Instance is { } popup && (force || popup.popupCanBeDismissed))
            popup.mainContainer.SetActive(false);
    }

    void ShowPopup(IReadOnlyList<(string Text, Action Chosen)> actions)
    {
        for (var place = 0; place < buttons.Count; place++)
        {
            buttons[place].Object.SetActive(place < actions.Count);
            if (place >= actions.Count)
                continue;
            var (text, chosen) = actions[place];
            buttons[place].Text = text;
            buttons[place]
                .Component.OnClick(() =>
                {
                    mainContainer.SetActive(false);
                    chosen();
                    ZadezuzaHelper.PlaySound("FeedbackTick");
                });
        }
        mainContainer.SetActive(true);
        Tweens.Kill(mainContainer.Transform);
        mainContainer.Transform.AnchoredPosition = new(0, From);
        mainContainer.Transform.LocalMoveYTo(Place, 0.2).Ease(Ease.OutCubic);
    }
}
