namespace Quorzel.Models;

public class VoiceChatBundle
{
    public string? name;
    public int quantity;
    public int price;
    public string? image_url;

    public VoiceChatBundle Clone() => (VoiceChatBundle)MemberwiseClone();
}
