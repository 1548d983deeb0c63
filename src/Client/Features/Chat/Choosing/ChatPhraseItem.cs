using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>Some phrases are for premium members. All others see a crown on them.</summary>
sealed class ChatPhraseItem : QuickChatItem
{
    const float SmallestText = 24,
        CrownSize = 40;
    const byte Pale = 178;

    readonly QuickChatPhraseModel phrase;

    public ChatPhraseItem(QuickChatPhraseModel phrase)
        : base($"Phrase{phrase.id}", new() { Angle = 2 })
    {
        this.phrase = phrase;
        var label = Theme.ButtonS.Label(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize, label.Text) = (false, Theme.ButtonS.Size, SmallestText, phrase.content ?? "");
        (Padding, Spacing) = (new(12, 0), 8);
        Children.Add(
            new Words("Phrase", label)
            {
                Components =
                {
                    new OurTextFixer(),
                    new LayoutElement
                    {
                        Width = 0,
                        FlexibleWidth = 1,
                        FlexibleHeight = 1,
                    },
                },
            }
        );
        if (!IsClosed)
            return;
        label.Color = Theme.Ivory.WithAlpha(Pale);
        Children.Add(new Icon("crown", Theme.BrassLight, CrownSize));
    }

    bool IsClosed => phrase.zorva_only && !UserHelper.IAmZorva();

    public override bool MayBeChosen()
    {
        if (IsClosed)
            CommonPopupsHelper.ShowJoinQuorzelZorvaPopup();
        return !IsClosed;
    }

    public override void TakePlaceOf(QuickChatItem former) => QuickChatHelper.PutPhrase(phrase.id, (former as ChatPhraseItem)?.phrase.id);
}
