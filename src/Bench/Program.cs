Console.WriteLine(FormattableString.Invariant($"physics-overhead {Bench.PhysicsOverhead.Measure():0.00} 1.15 times"));
