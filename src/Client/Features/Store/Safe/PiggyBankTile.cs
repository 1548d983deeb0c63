using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Store;

[assembly: Quorzel.Entry<Quorzel.PiggyBankTile>(order: 20)]

namespace Quorzel;

/// <summary>The tokens safe at home, with what is in it. It is there once the shop is, in which it is bought out.</summary>
sealed class PiggyBankTile : HomeTile
{
    const double BetweenLooks = 0.5,
        CallTime = 1.45;
    const float CallAngle = 6;
    const int MostLooks = 40;

    readonly Label tokens = Theme.ButtonS.Label(Theme.Ivory);
    readonly Image safe = new() { KeepsProportions = true, TakesRays = false };
    int looks;
    bool hasCalled;

    static float PictureSize => UprightCanvas.Between(76, 118);

    public override string Icon => "piggy";

    public override string Term => "home.features.piggy_bank";

    public override bool IsOffered => SignedIn.Settings is { safe: not null } && Purchaser.Instance.PurchasingIsAvailable();

    public override int? OpensAtLevel =>
        SignedIn.Settings is { show_home_piggy_bank_icon: true, safe: null } settings ? settings.features_piggy_bank_level_unlocked : null;

    public override void Press() => CommonPopupsHelper.ShowTokensSafePopup();

    public override SceneObject Build()
    {
        tokens.Wraps = false;
        var face = new Column("Open", alignment: Alignment.MiddleCenter)
        {
            Children = { new Artwork("Safe", safe, PictureSize), new Words("Saved", tokens) },
        };
        face.Transform.Fill();
        return face;
    }

    public override void Change()
    {
        if (SignedIn.Settings?.safe is not { } now)
            return;
        safe.Sprite = SafePicture.Of(now);
        tokens.Text = now.tokens.Grouped();
        if (!hasCalled && now.tokens >= now.minimum_amount_to_purchase)
            Call();
    }

    /// <summary>One that can be opened shakes, whenever home comes into sight.</summary>
    void Call()
    {
        hasCalled = true;
        Tweens.Kill(safe.Transform);
        safe.Transform.Angle = 0;
        safe.Transform.ShakeTurn(CallTime, CallAngle);
    }

    protected override void WhenEnabled()
    {
        (looks, hasCalled) = (0, false);
        // What the toast tells is seen here.
        foreach (var toast in Scenes.FindAll<TokensSafeToast>())
            toast.DestroyToastImmediatly();
        UniduxWrapper.Follow(this, _ => SignedIn.Settings?.safe?.tokens, _ => Refresh());
        CallLater(LookForShop, BetweenLooks, every: BetweenLooks);
    }

    void LookForShop()
    {
        if (Purchaser.Instance.PurchasingIsAvailable() || ++looks == MostLooks)
        {
            CancelCalls(LookForShop);
            Refresh();
        }
    }
}
