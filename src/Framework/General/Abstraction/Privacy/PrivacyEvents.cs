using Modules.Trellis.Ioc;

namespace Modules.General.Abstraction;

/// <summary>The first consent popup is about to show.</summary>
public class PrivacyFirstGdprPopupReadyToShow : IEvent;

/// <summary>The player's personal data was found deleted, and that has been dealt with.</summary>
public class PrivacyPersonalDataDeletingDetected : IEvent;
