using Foundation;

public sealed class CopyTextFromUGUIToMeshProUGUI : CopyText;
