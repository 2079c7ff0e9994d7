using Foundation;

public sealed class CopyTextMeshProUGUI : CopyText;
