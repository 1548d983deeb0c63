using Quorzel.Interface;

namespace Quorzel;

/// <summary>The player's two calls: uno, and that somebody else has forgotten it.</summary>
sealed class UnoCalls : StateWidget
{
    const float Width = 184,
        Height = 112,
        IconSize = 52;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:uno", "change:gs:uno_available", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    public required GenericButton Uno { get; init; }
    public required GenericButton Catch { get; init; }

    /// <summary>Beside the player's picture, on the side that tells no turn, or above both ends of the hand.</summary>
    public static SceneObject Build()
    {
        var (uno, caught) = (
            Button("UnoButton", "last-card", "ingame.uno.uno_call"),
            Button("ChallengeButton", "caught", "ingame.uno.catch")
        );
        var table = TableLayout.Current;
        var (unoAt, caughtAt, y) = table.IsWide ? (-480, 480, table.Hand.Top + Height / 2 + 8) : (-408, -212, table.Seats[0].Middle.Y);
        uno.Transform.AnchoredPosition = new(unoAt * TableLayout.AfterReading, y);
        caught.Transform.AnchoredPosition = new(caughtAt * TableLayout.AfterReading, y);
        var calls = new SceneObject("Calls")
        {
            Components =
            {
                new UnoCalls { Uno = uno, Catch = caught },
            },
            Children = { uno, caught },
        };
        calls.Transform.Fill();
        return calls;
    }

    public override void Change()
    {
        var isPlaying = GameStore.InState("in_hand") && GameStore.IAmPlaying();
        Uno.Object.SetActive(isPlaying && !UnoHelpers.HasCalled(GameStore.GetMyIndex()));
        Catch.Object.SetActive(isPlaying);
        if (!isPlaying)
            return;
        Uno.Surface = UnoHelpers.CanUno() ? Theme.Buttons.Play : Theme.Buttons.SolidGrey;
        Catch.Surface = UnoHelpers.CanChallenge() ? Theme.Buttons.Red : Theme.Buttons.SolidGrey;
    }

    protected override void WhenCreated()
    {
        Uno.Clicked.AddListener(CallUno);
        Catch.Clicked.AddListener(CatchPlayer);
    }

    static void CallUno()
    {
        if (!UnoHelpers.CanUno())
        {
            ShowWarningPopUp("ingame.uno.warning_not_available");
            return;
        }
        UnoActions.Uno();
        UnoGameUI.Instance?.UnoCalled();
    }

    static void CatchPlayer()
    {
        if (UnoHelpers.CanChallenge())
            UnoActions.CatchPlayer();
        else
            ShowWarningPopUp("ingame.uno.challenge_not_available");
    }

    static void ShowWarningPopUp(string messageKey) => Remark.Say("uno_warning", messageKey);

    static GenericButton Button(string name, string picture, string term)
    {
        var button = new Tile(name, picture)
        {
            Type = Theme.Caption2,
            Spacing = 2,
            IconSize = IconSize,
            Padding = new(8, 6),
            Radius = Theme.Radius.Button,
            Width = Width,
            Height = Height,
            Term = term,
        };
        button.Picture.Image.Sprite = Resources.Load<Sprite>("Sprites/Uno/" + picture);
        button.IconColor = SkiaSharp.SKColors.White;
        return button;
    }
}
