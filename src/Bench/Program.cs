// One line for each figure: its name, what was measured, what it must not exceed, and the unit.
Print("physics-overhead", Bench.PhysicsOverhead.Measure(), 1.15, "times");
var (nanoseconds, bytes) = Bench.Resolve.Measure();
Print("resolve", nanoseconds, 200, "ns");
Print("resolve-memory", bytes, 0, "bytes");
Print("scheduler", Bench.SchedulerStep.Measure(), .3, "ms");
Print("tables", Bench.TableReading.Measure(), 5, "ms");
var (interfaceTime, interfaceBytes) = Bench.InterfaceFrame.Measure();
Print("interface", interfaceTime, .3, "ms");
Print("interface-memory", interfaceBytes, 0, "bytes");

static void Print(string name, double value, double limit, string unit) =>
    Console.WriteLine(FormattableString.Invariant($"{name} {value:0.00} {limit} {unit}"));
