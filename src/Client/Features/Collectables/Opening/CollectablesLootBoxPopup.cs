/*
 * Shows the opening of one loot box, from the request to the last card. OnPopupLoaded builds the
 * OpeningStage that the popup and the states share, then takes a known bundle or asks for one.
 * Render fills the stage with cards, and Prepare readies the burst pictures. BringIn then either
 * goes straight to ShowAll, in the landscape scene, or hands the stage to the state manager. From
 * there taps drive the manager, whose last step calls ShowAll.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Collectables.LootBoxAnimationState;

namespace Quorzel.Collectables;

/// <summary>
/// Opens a loot box: the player tears it or taps it, and its cards come out one after the other. At the end all lie side by
/// side, and fly to where they are counted.
/// </summary>
sealed partial class CollectablesLootBoxPopup : PopupRenderer<CollectablesLootBoxPopupParameters>
{
    const double GridAtTable = 0.2,
        MusicFadesIn = 0.5;
    const string Offers = "offers";

    OpeningStage stage = null!;
    string id = "";
    Action? dismissAction;
    int receivedTokens,
        receivedSilverTokens;

    /// <summary>The box is open, or all of it is shown at once.</summary>
    bool unpacked,
        onBoarding,
        isReady,
        gridShow;

    public override void OnPopupLoaded(CollectablesLootBoxPopupParameters parameters)
    {
        (dismissAction, id, onBoarding) = (parameters.DismissAction, parameters.PopupId, parameters.QuorzelBundle is not null);
        // Comes before Render, which runs within this very call when the bundle is known and adds
        // its cards to the stage.
        stage = new()
        {
            Owner = stateManager,
            Titles = textTitles,
            Pack = packBody,
            TearingParticles = tearingParticles,
            RevealedCardsHolder = revealedCardsHolder,
            Burst = burst,
            Sounds = sounds,
        };
        stage.HideTextTitles(animated: false);
        packBody.Show(parameters.LootBoxInfo?.loot_box);
        // The answer is kept in Found, so loading again with the same parameters shows the same
        // cards without a second request.
        if ((parameters.QuorzelBundle ?? parameters.Found) is { } known)
            Render(known);
        else
            CollectablesActions.OpenLootBox(parameters.LootBoxInfo?.user_item_id ?? 0, (isOpened, bundle) =>
            {
                parameters.LootBoxInfo!.IsOpened = isOpened;
                parameters.Found = bundle;
                Render(bundle);
            });
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    protected override void WhenStarted()
    {
        if (!onBoarding)
            PopupsScheduler.DismissAll();
        backgroundImage.FadeTo(1, 0.2).Ease(Ease.OutSine);
        (backgroundSound.Clip, backgroundSound.Volume) = (OpeningSounds.Clip("music"), 0);
        backgroundSound.Play();
        // The music climbs from 0 to the volume read at this moment. With UI sound off that is 0,
        // so it plays on unheard.
        Tweens.To(
            backgroundSound,
            static source => source.Volume,
            static (source, volume) => source.Volume = volume,
            OpeningSounds.Volume,
            MusicFadesIn
        );
    }

    protected override void Step()
    {
        if (Pointer.WentUp)
            SoundManager.PlaySound("Collectables/tap", sourceType: SoundManager.SourceType.UI);
        if (unpacked)
            return;
        FollowFinger();
        PopupsScheduler.Dismiss(Offers);
    }

    protected override void WhenDisabled() => UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(null));

    void Close() => PopupsScheduler.DismissInQueue(id);

    /// <param name="bundle">None closes the popup: the player has been told why.</param>
    void Render(QuorzelBundle? bundle)
    {
        // The bundle and its items both come through callbacks that may arrive after the popup is
        // gone, so each checks before it touches the stage.
        if (this == null)
            return;
        if (bundle is null)
        {
            CallLater(Close, 0);
            return;
        }
        // Currency goes in first, so the order of appearance is tokens, silver tokens, then the
        // items.
        LoadCurrencyCards(bundle);
        bundle.GetItemsWithReplacement(found =>
        {
            if (this == null)
                return;
            foreach (var (item, replaced) in found)
            {
                var card = LootboxCollectableItem.Of(item);
                card.ReplacedItem = replaced;
                // Find takes the first line with this id, so two cards of the same item get the
                // same highlight.
                card.LabelValue = bundle.items?.Find(line => QuorzelBundle.Shown(line).id == item.id)?.highlight;
                Add(card);
            }
            Begin();
        });
    }

    /// <summary>The player has them already, so what he had before is counted from.</summary>
    void LoadCurrencyCards(QuorzelBundle bundle)
    {
        if (bundle.ContainsTokens())
        {
            receivedTokens = bundle.tokens!.Value;
            tokens.Object.SetActive(true);
            Add(LootboxTokensCard.Of(receivedTokens));
        }
        if (!bundle.ContainsSilverTokens())
            return;
        receivedSilverTokens = bundle.silver_tokens!.Value;
        Add(LootboxTokensCard.OfSilver(receivedSilverTokens));
    }

    void Add(LootboxCollectableItem card)
    {
        stage.Cards.Add(card);
        packBody.Cards.Children.Add(card);
        // The first one lies in front.
        card.Object.SetAsFirstSibling();
        // The picture fills the upper 0.8 of the card, the rest is text. With a width of 400 and a
        // Proportion of 1.5, the height is 600 / 0.8 = 750, and the picture gets its 600 back. The
        // 0.8 has to match TextShare in LootboxCollectableItem.
        card.Transform.Size = new(CardWidth, CardWidth * CollectableCardItemView.Proportion / 0.8f);
    }

    void Begin()
    {
        // A bundle without cards has nothing to open. Closing is put off, as a known bundle can
        // lead here from within OnPopupLoaded.
        if (stage.Cards.Count == 0)
            CallLater(Close, 0);
        else
            StartRoutine(Prepare());
    }

    IEnumerator<Wait> Prepare()
    {
        // One rarity a frame spreads the work: three commons and an epic take two frames.
        // CardBurst keeps the pictures, so Show finds them ready.
        foreach (var rarity in stage.Cards.Select(static card => card.Rarity).Distinct())
        {
            burst.Prepare(rarity);
            yield return Wait.NextFrame;
        }
        BringIn();
    }

    void BringIn()
    {
        loading.SetActive(false);
        if (OurSceneManager.InLandScapeScene())
        {
            // On this path the cards stay in the order of loading, and the state manager is not
            // started.
            CallLater(ShowAll, GridAtTable);
            return;
        }
        packBody.Object.SetActive(true);
        // Tokens, A, B become B, A, tokens. LootBoxShowCardStackState turns the list round again,
        // so the two reversals belong together.
        stage.Cards.Reverse();
        // InitManager fills the table of states that Entry and every tap look up, so it comes
        // before both. The finish callback is set before a tap can reach the end.
        stateManager.InitManager(stage);
        stateManager.OnFinishedAllStates = ShowAll;
        openButton.Clicked.AddListener(OnOpenButtonTap);
        stateManager.Entry();
        isReady = true;
        if (onBoarding)
            Guide.Tell(
                packBody,
                "collectables.onboarding.loot_box_greeting",
                "collectables.onboarding.loot_box_greeting.text",
                foot: BoxShare / 2
            );
    }

    void OnOpenButtonTap()
    {
        if (swipePerformed || stateManager.CurrentState == Exit || gridShow)
            return;
        if (onBoarding)
            PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup);
        // It may only be on its way; but the cards come in any case.
        unpacked = true;
        // Kept because the move changes the state. The skip button appears only if the tap met a
        // drawn card, not the idle box. gridShow is read after the move, which may have ended in
        // ShowAll.
        var before = stateManager.CurrentState;
        stateManager.MoveToNextState();
        skipBtn.Object.SetActive(before == CardDrawAndReveal && !gridShow);
        skipBtn.Component.OnClick(() => ShowAll());
    }
}
