using Quorzel.Interface;

namespace Quorzel;

/// <summary>Shows newcomers at their second game, once each, where emotes and gifts are. The server says who is one.</summary>
public sealed class TooltipOnboarding : StateWidget
{
    public const string Emotes = "emotes",
        Gifts = "gifts";

    const double HintStays = 6;

    protected override string[] events { get; } = ["change:gs:hs:stacks"];

    public static bool HasGiftsFlag() => HasFlag(Gifts);

    /// <summary>While the player has time to read.</summary>
    public override void Change()
    {
        if (OnboardingBase.IsNotMyTurnAndAt(1))
            Explain(Emotes, StorageHelper.FtueSecondGameEmotesToolTip);
        else if (OnboardingBase.IsNotMyTurnAndAt(2))
            Explain(Gifts, StorageHelper.FtueSecondGameGiftsToolTip);
    }

    static bool HasFlag(string what) => GameStore.Read("players_tooltips")?[$"{SignedIn.User?.id}"]?[what]?.ToObject<bool?>() == true;

    static void Explain(string what, string seen)
    {
        if (!HasFlag(what) || !StorageHelper.ES3_Load(seen, true) || PlaceOf(what) is not { } place)
            return;
        StorageHelper.ES3_Save(seen, false);
        var hint = new Hint("SecondGameHint", SideOf(place.Transform)) { Term = "ingame.second_game." + what, IsAboveCards = true };
        place.Children.Add(hint);
        hint.Component.Render(noBackground: true, onDisable: hint.Object.Destroy);
        hint.Component.DisableAfter(HintStays);
    }

    /// <summary>Above a button at the bottom lies the player's hand.</summary>
    static TooltipDir SideOf(Transform button) =>
        button.Position.Y > Camera.Visible.Center.Y ? TooltipDir.TooltipTop
        : button.Position.X < Camera.Visible.Center.X ? TooltipDir.TooltipRight
        : TooltipDir.TooltipLeft;

    /// <summary>The button, or the one that opens the list in which it stands.</summary>
    static SceneObject? PlaceOf(string what)
    {
        var seen = Scenes.FindAll<TableButton>();
        var place = seen.Find(button => button.ExplainedAs == what)
            ?? seen.OfType<MenuListClicker>()
                .FirstOrDefault(menu =>
                    menu.list.GetAllInChildren<TableButton>(includeInactive: true)
                        .Any(button => button.ExplainedAs == what && button.IsOffered)
                );
        return place?.Object;
    }
}
