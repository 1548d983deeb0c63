namespace Quorzel;

sealed class MyEmoteItem : QuickChatItem
{
    readonly EmotePicture picture;

    public MyEmoteItem(string emote, float size)
        : base(emote, new() { Angle = 6, Growth = 1.06f })
    {
        picture = new(size);
        picture.Component.Show(emote);
        Children.Add(picture);
    }

    public override bool MayBeChosen()
    {
        if (!picture.Component.IsSeen)
            ToastMessage.ShowText(I18n.T("quick_chat_store_locked_emotes"));
        return picture.Component.IsSeen;
    }

    public override void Play() => picture.Component.Play();

    public override void TakePlaceOf(QuickChatItem former) => QuickChatHelper.PutEmote(Object.Name, (former as MyEmoteItem)?.Object.Name);
}
